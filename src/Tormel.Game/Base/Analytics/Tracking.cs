/*
 * Holds events and user properties back until Init has run, then passes them to the analytics
 * proxy. Track wraps an event in an action, which Run executes at once or, before Init, from the
 * waiting list. Events leave through Send, which adds the version and a running index.
 * LogFirebaseEvent and LogGenericFirebaseEvent don't wait.
 */
namespace Tormel.Game.Base.Analytics;

/// <inheritdoc cref="ITracking"/>
public sealed class Tracking(IFirebaseAnalyticsProxy analytics) : ITracking
{
    static Tracking? instance;

    readonly List<Action<ITracking>> waitingActions = [];
    readonly Dictionary<string, string> waitingProperties = [];
    bool ready;
    /// <summary>
    /// Counted when an event is sent, so one that waited gets its number in Init, not in Track.
    /// </summary>
    int eventIndex;

    /// <summary>
    /// The next tracker starts not ready, with nothing waiting and its index at 0.
    /// </summary>
    static Tracking() => Statics.OnReset(() => instance = null);

    /// <summary>The tracker of the running game; it writes into <see cref="EventLog"/>.</summary>
    public static Tracking Instance => instance ??= new Tracking(EventLog.Instance);

    public event Action<string, IReadOnlyList<CorvaneParameter>>? FirebaseEventLogged;

    public void Track(string name, params CorvaneParameter[] values) => Track(1, name, values);

    public void Track(int version, string name, params CorvaneParameter[] values) =>
        Track(tracking => tracking.LogFirebaseEvent(version, name, values));

    public void Track(params Action<ITracking>[] actions)
    {
        foreach (var action in actions)
        {
            if (ready)
                Run(action);
            else
                waitingActions.Add(action);
        }
    }

    /// <summary>Sends whatever waited, in the order in which it came.</summary>
    public void Init()
    {
        // Set before the lists are worked off: a waiting action that calls Track then runs
        // directly. Otherwise it would add to the list during the loop, which throws.
        ready = true;
        // Properties go first, so that they are set before the events that waited with them.
        foreach (var (name, value) in waitingProperties)
            analytics.SetUserProperty(name, value);
        waitingProperties.Clear();
        foreach (var action in waitingActions)
            Run(action);
        waitingActions.Clear();
    }

    public void SetFirebaseUserProperty(string name, string property)
    {
        // Before Init, a second value for the same name replaces the first, and only the last is
        // passed on.
        if (ready)
            analytics.SetUserProperty(name, property);
        else
            waitingProperties[name] = property;
    }

    public void LogFirebaseEvent(int version, string name, params CorvaneParameter[] parameters)
    {
        // Listeners get the values as the caller gave them, without the version and index that
        // Send adds.
        FirebaseEventLogged?.Invoke(name, parameters);
        Send(version, name, parameters);
    }

    /// <summary>An event of the general form: a key, a step and free texts.</summary>
    public void LogGenericFirebaseEvent(
        int version,
        string name,
        string key,
        string step,
        params string[] strings
    ) =>
        Send(
            version,
            name,
            [
                ("key", key),
                ("step", step),
                .. strings.Select((text, i) => new CorvaneParameter($"arg{i + 1}", text)),
            ]
        );

    /// <summary>
    /// A first event with level 4 and version 1 ends up with level=4, version=1 and event_index=0.
    /// The index moves on even if the proxy drops the event.
    /// </summary>
    void Send(int version, string name, CorvaneParameter[] parameters) =>
        analytics.LogEvent(
            name,
            [.. parameters, ("version", version), ("event_index", eventIndex++)]
        );

    /// <summary>A mistake in one event keeps none of the others back.</summary>
    void Run(Action<ITracking> action)
    {
        try
        {
            action(this);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
