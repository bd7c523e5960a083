namespace Tormel.Engine.Time.Timers;

/// <summary>Moves all timers on, once a step, and finds them by their id.</summary>
public sealed class TimerService : Singleton<TimerService>
{
    readonly List<Timer> timers = [];
    readonly List<Timer> pass = [];
    ScheduledCall? updates;

    public IReadOnlyList<Timer> AllTimers => timers;

    /// <summary>The game says here what its timers wait for.</summary>
    public Func<bool> IsModalUiOpen { get; set; } = static () => false;
    public Func<bool> IsAppPaused { get; set; } = static () => false;
    public Func<bool> IsAdShowing { get; set; } = static () => false;

    /// <summary>A timer with the same id makes room for the new one.</summary>
    public void RegisterTimer(Timer timer)
    {
        if (timers.Contains(timer))
            return;
        if (!string.IsNullOrEmpty(timer.Id))
            UnregisterTimer(timer.Id);
        timers.Add(timer);
        updates ??= Host.Current.Scheduler.EveryStep(Step);
    }

    public Timer? FindTimerById(string? id) => timers.Find(timer => timer.Id == id);

    public bool UnregisterTimer(string? id) =>
        FindTimerById(id) is { } timer && UnregisterTimer(timer);

    public bool UnregisterTimer(Timer timer)
    {
        if (!timers.Remove(timer))
            return false;
        if (timers.Count == 0)
        {
            updates?.Cancel();
            updates = null;
        }
        return true;
    }

    internal bool IsHeldUp(Timer timer) =>
        (timer.IsPausedDuringAppPause && IsAppPaused())
        || (timer.IsPausedDuringAds && IsAdShowing())
        || (timer.IsPausedDuringModalUi && IsModalUiOpen());

    void Step()
    {
        // A timer that runs out may end any number of others.
        pass.Clear();
        pass.AddRange(timers);
        for (var i = pass.Count - 1; i >= 0; i--)
            if (timers.Contains(pass[i]))
                pass[i].TryTick();
    }
}
