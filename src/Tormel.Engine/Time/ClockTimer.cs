namespace Tormel.Engine.Time;

/// <summary>Lets what waits in the manner of .NET, such as the time-out of a request, wait for the game's clock.</summary>
sealed class ClockTimer : ITimer
{
    readonly Action action;
    ScheduledCall? next;

    public ClockTimer(Action action, TimeSpan dueTime, TimeSpan period)
    {
        this.action = action;
        Change(dueTime, period);
    }

    public bool Change(TimeSpan dueTime, TimeSpan period)
    {
        next?.Cancel();
        next = dueTime < TimeSpan.Zero ? null : After(dueTime, () => Ring(period));
        return true;
    }

    public void Dispose() => next?.Cancel();

    public ValueTask DisposeAsync()
    {
        Dispose();
        return ValueTask.CompletedTask;
    }

    void Ring(TimeSpan period)
    {
        next = period > TimeSpan.Zero ? After(period, () => Ring(period)) : null;
        action();
    }

    static ScheduledCall After(TimeSpan time, Action action) =>
        Host.Current.Scheduler.After(time.TotalSeconds, action, unscaled: true);
}
