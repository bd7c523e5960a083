namespace Tormel.Game.Skins.Collection;

public sealed class WinEffectSkinData : SkinData
{
    public override string Type => SkinType.WinEffect;

    /// <summary>The effect to play; the level's own when nothing is named.</summary>
    public string? WinEffectName { get; init; }

    /// <summary>Leaves out the usual sound of the confetti.</summary>
    public bool? OverwriteSfx { get; init; }
    public Sound? Sfx { get; init; }
    public float? SfxVolume { get; init; }

    /// <summary>Seconds until the popup, when they differ from the level's own.</summary>
    public float? Duration { get; init; }
}
