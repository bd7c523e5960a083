namespace Tormel.Game.Base.Audio;

[Config("Game", IsPreset = true)]
public interface IGameConfig
{
    /// <summary>How sounds of blocks play before they ask for anything else.</summary>
    PooledAudioSourceData PooledAudioSource { get; }
}

/// <param name="Volume">From 0 to 1.</param>
public sealed record PooledAudioSourceData(float Volume);
