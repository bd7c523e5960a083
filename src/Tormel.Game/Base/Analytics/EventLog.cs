namespace Tormel.Game.Base.Analytics;

/// <summary>
/// The last 1,000 events, kept in memory and told to the game's log unless the player has refused. Nothing leaves the
/// machine.
/// </summary>
public sealed class EventLog : Singleton<EventLog>, IFirebaseAnalyticsProxy
{
    const int Capacity = 1000;

    readonly Queue<TrackedEvent> events = new();
    readonly Dictionary<string, string> userProperties = [];

    public IReadOnlyCollection<TrackedEvent> Events => events;
    public IReadOnlyDictionary<string, string> UserProperties => userProperties;

    /// <summary>For whoever wants more than the last events, such as a file.</summary>
    public event Action<TrackedEvent>? Logged;

    /// <summary>Whether the player allows a log. Refusing empties it.</summary>
    public bool IsAllowed
    {
        get => AnalyticsSaves.Consent.Value;
        set
        {
            AnalyticsSaves.Consent.Value = value;
            if (value)
                return;
            events.Clear();
            userProperties.Clear();
        }
    }

    public void LogEvent(string name, IReadOnlyList<CorvaneParameter> parameters)
    {
        if (!IsAllowed)
            return;
        var tracked = new TrackedEvent(Host.Current.Clock.UtcNow, name, parameters);
        if (events.Count == Capacity)
            events.Dequeue();
        events.Enqueue(tracked);
        Log.Info($"{tracked}");
        Logged?.Invoke(tracked);
    }

    public void SetUserProperty(string name, string value)
    {
        if (IsAllowed)
            userProperties[name] = value;
    }
}
