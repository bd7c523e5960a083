/*
 * Hands out event builders from a pool and passes user properties to the analytics proxy once the
 * blockers have released them. The builders share one running index, while a property is wrapped
 * in an event that counts the blockers down.
 */
namespace Tormel.Game.Base.Analytics.Builders;

/// <summary>Events for the event log, begun piece by piece and held back by others.</summary>
public sealed class FirebaseTrackingService
{
    readonly IFirebaseAnalyticsProxy analytics;
    readonly EventBuilderPool<FirebaseEventBuilder> pool;
    int eventIndex;

    public FirebaseTrackingService(
        IFirebaseAnalyticsProxy analytics,
        params IReadOnlyList<ITrackingEventBlocker> eventBlockers
    )
    {
        this.analytics = analytics;
        // The index rises when a builder calls the delegate, not when it is taken from the pool.
        pool = new(() => new(analytics, () => eventIndex++), eventBlockers);
    }

    public FirebaseEventBuilder EventBuilder(string eventName = "") =>
        pool.Get().SetEventName(eventName);

    /// <summary>Set once everybody has let it go.</summary>
    public FirebaseTrackingService SetFirebaseUserProperty(string name, string value)
    {
        // Without blockers nobody would count the event down, so the property is set here.
        if (pool.EventBlockers.Count == 0)
            Set();
        var waiting = new UserPropertyEvent(pool.EventBlockers.Count, Set);
        foreach (var blocker in pool.EventBlockers)
            blocker.TrySendBlockableEvent(waiting);
        return this;

        void Set() => analytics.SetUserProperty(name, value);
    }

    sealed class UserPropertyEvent(int blockerAmount, Action set) : IBlockableEvent
    {
        public void OnEventUnblocked()
        {
            if (--blockerAmount == 0)
                set();
        }
    }
}
