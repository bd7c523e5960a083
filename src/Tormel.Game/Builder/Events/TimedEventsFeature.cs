namespace Tormel.Game.Builder.Events;

/// <summary>Boards that are open for a few days.</summary>
sealed class TimedEventsFeature : Feature
{
    public TimedEventsFeature(Contexts contexts) { }
}
