namespace Tormel.Game.Builder.Analytics;

/// <summary>What the event log hears of the builder.</summary>
sealed class TrackingFeature : Feature
{
    public TrackingFeature(Contexts contexts) { }
}
