namespace Tormel.Game.Skins.Progressive;

/// <summary>A look that changes with the levels won.</summary>
sealed class ProgressiveFeature : Feature
{
    public ProgressiveFeature(Contexts contexts) { }
}
