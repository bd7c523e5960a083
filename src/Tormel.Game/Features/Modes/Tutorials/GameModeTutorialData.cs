namespace Tormel.Game.Features.Modes.Tutorials;

public sealed record GameModeTutorialData
{
    /// <summary>The overlay that shows the tutorial.</summary>
    public required string ScreenViewResourceName { get; init; }
    public bool TriggerByLevelIndex { get; init; } = true;

    /// <summary>The mode's level at which it starts, counted from 0.</summary>
    public int LevelIndex { get; init; }
    public bool DisableCameraRotation { get; init; } = true;
    public bool DisableBlockInteraction { get; init; } = true;
}
