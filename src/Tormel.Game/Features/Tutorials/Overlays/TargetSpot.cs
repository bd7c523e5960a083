namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>Takes the press in place of what it lies on, so that a tutorial decides what happens.</summary>
public sealed class TargetSpot() : UiButtonBase("target");
