namespace Tormel.Engine.Time;

/// <summary>
/// The life of a level, a mode, a view or the game. Whatever is begun in it (delayed calls, waits, listeners,
/// tweens) ends with it.
/// </summary>
public sealed class Scope : IDisposable
{
    readonly Host host;
    readonly Scope? parent;
    readonly List<IDisposable> owned = [];
    readonly Dictionary<string, ScheduledCall> slots = [];
    readonly CancellationTokenSource ending = new();

    public string Name { get; }
    public bool IsEnded { get; private set; }

    /// <summary>Cancelled when the scope ends.</summary>
    public CancellationToken Token => ending.Token;

    public Host Host => host;

    public Scope(string name, Host host, Scope? parent = null)
    {
        Name = name;
        this.host = host;
        this.parent = parent;
        parent?.Own(this);
    }

    /// <summary>A scope that ends with this one at the latest.</summary>
    public Scope Child(string name) => new(name, host, this);

    /// <summary>Disposes of <paramref name="thing"/> when the scope ends; at once if it has ended already.</summary>
    public T Own<T>(T thing)
        where T : IDisposable
    {
        if (IsEnded)
            thing.Dispose();
        else
            owned.Add(thing);
        return thing;
    }

    public void Release(IDisposable thing) => owned.Remove(thing);

    public void OnEnd(Action action) => Own(new EndAction(action));

    /// <summary>Calls once after a time. A second call with the same slot replaces the one still waiting.</summary>
    public ScheduledCall After(
        double seconds,
        Action action,
        string? slot = null,
        bool unscaled = false
    )
    {
        ScheduledCall? call = null;
        call = host.Scheduler.After(
            seconds,
            () =>
            {
                owned.Remove(call!);
                if (slot != null && slots.TryGetValue(slot, out var current) && current == call)
                    slots.Remove(slot);
                action();
            },
            unscaled
        );
        if (slot != null)
        {
            if (slots.Remove(slot, out var waiting))
            {
                waiting.Cancel();
                owned.Remove(waiting);
            }
            slots[slot] = call;
        }
        return Own(call);
    }

    public ScheduledCall EveryStep(Action action) => Own(host.Scheduler.EveryStep(action));

    /// <summary>Ends in the step in which the condition holds; never if the scope ends first.</summary>
    public Task Until(Func<bool> condition)
    {
        if (condition())
            return Task.CompletedTask;
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        ScheduledCall? poll = null;
        poll = EveryStep(() =>
        {
            if (!condition())
                return;
            poll!.Cancel();
            owned.Remove(poll);
            done.SetResult();
        });
        return done.Task;
    }

    /// <summary>Ends after a time; never if the scope ends first.</summary>
    public Task Delay(double seconds, bool unscaled = false)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        After(seconds, done.SetResult, unscaled: unscaled);
        return done.Task;
    }

    public Task NextStep() => Delay(0);

    public void End()
    {
        if (IsEnded)
            return;
        IsEnded = true;
        parent?.Release(this);
        ending.Cancel();
        for (var i = owned.Count - 1; i >= 0; i--)
            owned[i].Dispose();
        owned.Clear();
        slots.Clear();
        ending.Dispose();
    }

    void IDisposable.Dispose() => End();

    sealed class EndAction(Action action) : IDisposable
    {
        public void Dispose() => action();
    }
}
