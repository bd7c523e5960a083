namespace Tormel.Game.Base.Systems;

/// <summary>
/// Delivers the events of a context that only one feature uses, and cleans it up, at the moments at which that happens to
/// all others.
/// </summary>
sealed class ContextFeature : Feature
{
    public ContextFeature(Feature events, Feature cleanups)
    {
        Insert(
            events,
            folder: typeof(AppSystems),
            after: typeof(GameEventSystems),
            before: typeof(AppCleanupSystems)
        );
        Insert(
            cleanups,
            folder: typeof(AppSystems),
            after: typeof(GameCleanupSystems),
            before: typeof(AfterEventsBarrier)
        );
    }
}
