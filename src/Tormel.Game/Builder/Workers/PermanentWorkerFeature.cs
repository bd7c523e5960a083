namespace Tormel.Game.Builder.Workers;

/// <summary>A worker who stays.</summary>
sealed class PermanentWorkerFeature : Feature
{
    public PermanentWorkerFeature(Contexts contexts) { }
}
