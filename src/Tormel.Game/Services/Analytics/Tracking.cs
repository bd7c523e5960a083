namespace Tormel.Game.Services.Analytics;

/// <inheritdoc cref="ITracking"/>
public sealed class Tracking(IFirebaseAnalyticsProxy analytics) : ITracking
{
    readonly List<Action<ITracking>> waitingActions = [];
    readonly Dictionary<string, string> waitingProperties = [];
    bool ready;
    int eventIndex;

    static Tracking? instance;

    static Tracking() => Statics.OnReset(() => instance = null);

    /// <summary>The tracker of the running game.</summary>
    public static Tracking Instance
    {
        get => instance ??= new Tracking(new EventLog());
        set => instance = value;
    }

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

    /// <summary>Start-up has finished: whatever waited is sent in the order in which it came.</summary>
    public void Init()
    {
        ready = true;
        foreach (var (name, value) in waitingProperties)
            analytics.SetUserProperty(name, value);
        waitingProperties.Clear();
        foreach (var action in waitingActions)
            Run(action);
        waitingActions.Clear();
    }

    public void SetFirebaseUserProperty(string name, string property)
    {
        if (ready)
            analytics.SetUserProperty(name, property);
        else
            waitingProperties[name] = property;
    }

    public void LogFirebaseEvent(int version, string name, params CorvaneParameter[] parameters)
    {
        FirebaseEventLogged?.Invoke(name, parameters);
        analytics.LogEvent(
            name,
            [.. parameters, ("version", version), ("event_index", eventIndex++)]
        );
    }

    void Run(Action<ITracking> action)
    {
        try
        {
            action(this);
        }
        catch (Exception error)
        {
            Host.Current.Settings.OnError(error);
        }
    }
}
