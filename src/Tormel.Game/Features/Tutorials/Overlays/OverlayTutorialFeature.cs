namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>Tutorials that darken the game and light up one thing after the other.</summary>
public sealed class OverlayTutorialFeature : Feature
{
    public OverlayTutorialFeature(Contexts contexts) =>
        Add(new CreateOverlayTutorialViewSystem(contexts));
}
