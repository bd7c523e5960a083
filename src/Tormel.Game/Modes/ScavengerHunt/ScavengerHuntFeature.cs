namespace Tormel.Game.Modes.ScavengerHunt;

/// <summary>Things that are hidden in the pile.</summary>
sealed class ScavengerHuntFeature : Feature
{
    public ScavengerHuntFeature(Contexts contexts) { }
}
