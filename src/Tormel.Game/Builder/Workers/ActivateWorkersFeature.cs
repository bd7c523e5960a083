namespace Tormel.Game.Builder.Workers;

/// <summary>Workers who tap for the player for a while.</summary>
sealed class ActivateWorkersFeature : Feature
{
    public ActivateWorkersFeature(Contexts contexts) { }
}
