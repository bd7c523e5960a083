namespace Tormel.Engine.Time;

/// <summary>Delayed calls and per-step calls, on game time or on unscaled time.</summary>
public sealed class Scheduler(Clock clock)
{
    readonly List<ScheduledCall> calls = [];
    readonly List<ScheduledCall> due = [];

    public int Count => calls.Count;

    public ScheduledCall After(double seconds, Action action, bool unscaled = false)
    {
        var now = unscaled ? clock.UnscaledTime : clock.Time;
        var call = new ScheduledCall(action, now + seconds, unscaled, repeats: false);
        calls.Add(call);
        return call;
    }

    /// <summary>Calls <paramref name="action"/> in every step, from the next one on, until cancelled.</summary>
    public ScheduledCall EveryStep(Action action)
    {
        var call = new ScheduledCall(action, 0, unscaled: true, repeats: true);
        calls.Add(call);
        return call;
    }

    public void Step(Action<Exception> onError)
    {
        due.Clear();
        for (var i = 0; i < calls.Count; i++)
        {
            var call = calls[i];
            var now = call.Unscaled ? clock.UnscaledTime : clock.Time;
            // Summed steps end a hair below the wanted time.
            if (!call.IsCancelled && now >= call.Time - 1e-6)
                due.Add(call);
        }
        calls.RemoveAll(static c => c.IsCancelled);
        foreach (var call in due)
        {
            if (call.IsCancelled)
                continue;
            if (!call.Repeats)
            {
                call.Cancel();
                calls.Remove(call);
            }
            try
            {
                call.Action();
            }
            catch (Exception error)
            {
                onError(error);
            }
        }
    }
}

public sealed class ScheduledCall(Action action, double time, bool unscaled, bool repeats)
    : IDisposable
{
    internal Action Action { get; } = action;
    internal double Time { get; } = time;
    internal bool Unscaled { get; } = unscaled;
    internal bool Repeats { get; } = repeats;

    public bool IsCancelled { get; private set; }

    public void Cancel() => IsCancelled = true;

    void IDisposable.Dispose() => Cancel();
}
