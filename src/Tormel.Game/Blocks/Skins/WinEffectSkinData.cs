namespace Tormel.Game.Blocks.Skins;

public sealed class WinEffectSkinData : SkinData
{
    public override string Type => SkinType.WinEffect;

    /// <summary>The view that plays the effect; the level's own when nothing is named.</summary>
    public string? WinEffectName { get; init; }

    /// <summary>What flies up; strips of paper when nothing else is said.</summary>
    public ConfettiLook? Confetti { get; init; }

    /// <summary>Leaves out the usual sound of the confetti.</summary>
    public bool? OverwriteSfx { get; init; }
    public Sound? Sfx { get; init; }
    public float? SfxVolume { get; init; }

    /// <summary>Seconds until the popup, when they differ from the level's own.</summary>
    public float? Duration { get; init; }
}
