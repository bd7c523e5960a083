namespace Tormel.Engine.Time;

/// <summary>Delayed calls and per-step calls, on game time or on unscaled time.</summary>
public sealed class Scheduler(Clock clock)
{
    /// <summary>Summed steps end a hair beside the wanted time.</summary>
    const double Tolerance = 1e-6;

    readonly List<ScheduledCall> calls = [];
    readonly List<(ScheduledCall Call, double Late)> due = [];

    /// <summary>Calls still waiting.</summary>
    public int Count => calls.Count(static call => !call.IsCancelled);

    public ScheduledCall After(double seconds, Action action, bool unscaled = false)
    {
        var now = unscaled ? clock.UnscaledTime : clock.Time;
        return Add(new(action, now + seconds, unscaled, repeats: false));
    }

    /// <summary>Calls <paramref name="action"/> in every step, from the next one on, until cancelled.</summary>
    public ScheduledCall EveryStep(Action action) => Add(new(action, 0, false, repeats: true));

    ScheduledCall Add(ScheduledCall call)
    {
        calls.Add(call);
        return call;
    }

    /// <summary>Makes the calls that are due, those that have waited longest first.</summary>
    public void Step(Action<Exception> onError)
    {
        due.Clear();
        foreach (var call in calls)
            if (!call.IsCancelled && Lateness(call) is >= -Tolerance and var late)
                Enqueue(call, late);
        foreach (var (call, _) in due)
        {
            if (call.IsCancelled)
                continue;
            if (!call.Repeats)
                call.Cancel();
            try
            {
                call.Action();
            }
            catch (Exception error)
            {
                onError(error);
            }
        }
        calls.RemoveAll(static call => call.IsCancelled);
    }

    double Lateness(ScheduledCall call)
    {
        if (call.Repeats)
            return 0;
        return (call.Unscaled ? clock.UnscaledTime : clock.Time) - call.Time;
    }

    void Enqueue(ScheduledCall call, double late)
    {
        var place = due.Count;
        while (place > 0 && due[place - 1].Late < late - Tolerance)
            place--;
        due.Insert(place, (call, late));
    }
}
