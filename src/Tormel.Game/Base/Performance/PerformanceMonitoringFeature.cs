namespace Tormel.Game.Base.Performance;

/// <summary>Notes down how smoothly the game runs: the average now and then, and each hitch.</summary>
sealed class PerformanceMonitoringFeature : Feature
{
    public PerformanceMonitoringFeature(Contexts contexts) =>
        Add(new PerformanceMonitoringTrackFpsSystem(contexts));
}
