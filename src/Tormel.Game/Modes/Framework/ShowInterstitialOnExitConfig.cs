namespace Tormel.Game.Modes.Framework;

/// <summary>The ways of leaving a mode that are followed by a break.</summary>
public sealed record ShowInterstitialOnExitConfig : IGameModeModuleConfig
{
    public IReadOnlyList<GameModeEndType> ShowInterstitialAtStates { get; init; } = [];

    /// <summary>Takes the place of the mode's own name in events.</summary>
    public string TrackingIdOverride { get; init; } = "";
}
