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
    public CancellationToken Token { get; }

    public Host Host => host;

    public Scope(string name, Host host, Scope? parent = null)
    {
        Name = name;
        this.host = host;
        this.parent = parent;
        Token = ending.Token;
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

    /// <summary>Forgets a thing that has ended by itself.</summary>
    public void Release(IDisposable thing)
    {
        // What ends soon was mostly begun last.
        if (!IsEnded && owned.LastIndexOf(thing) is >= 0 and var place)
            owned.RemoveAt(place);
    }

    public void OnEnd(Action action) => Own(new EndAction(action));

    /// <summary>Calls once after a time. A second call with the same slot replaces the one still waiting.</summary>
    public ScheduledCall After(
        double seconds,
        Action action,
        string? slot = null,
        bool unscaled = false
    )
    {
        var call = Keep(host.Scheduler.After(seconds, action, unscaled));
        if (slot != null)
        {
            if (slots.TryGetValue(slot, out var waiting))
                waiting.Cancel();
            slots[slot] = call;
        }
        return call;
    }

    public ScheduledCall EveryStep(Action action) => Keep(host.Scheduler.EveryStep(action));

    /// <summary>
    /// Goes on in the step in which the condition holds. If the scope ends first, the wait is cancelled: the code
    /// behind it doesn't run, its `finally` does.
    /// </summary>
    public Task Until(Func<bool> condition)
    {
        if (!IsEnded && condition())
            return Task.CompletedTask;
        var wait = new Wait(Token);
        wait.Call = EveryStep(() =>
        {
            try
            {
                if (condition())
                    End(wait).SetResult();
            }
            catch (Exception error)
            {
                End(wait).SetException(error);
            }
        });
        return Own(wait).Task;
    }

    /// <summary>Goes on after a time; cancelled if the scope ends first.</summary>
    public Task Delay(double seconds, bool unscaled = false)
    {
        var wait = new Wait(Token);
        wait.Call = After(seconds, () => End(wait).SetResult(), unscaled: unscaled);
        return Own(wait).Task;
    }

    public Task NextStep() => Delay(0);

    public void End()
    {
        if (IsEnded)
            return;
        parent?.Release(this);
        IsEnded = true;
        Guard(ending.Cancel);
        while (owned.Count > 0)
        {
            var last = owned[^1];
            owned.RemoveAt(owned.Count - 1);
            Guard(last.Dispose);
        }
        slots.Clear();
        ending.Dispose();
    }

    void IDisposable.Dispose() => End();

    ScheduledCall Keep(ScheduledCall call)
    {
        call.Owner = this;
        return Own(call);
    }

    Wait End(Wait wait)
    {
        wait.Call?.Cancel();
        Release(wait);
        return wait;
    }

    /// <summary>One thing that fails to end must not keep the others alive.</summary>
    void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            host.Settings.OnError(error);
        }
    }

    /// <summary>What awaits it goes on within the call that ends it, not a step later.</summary>
    sealed class Wait(CancellationToken ending) : TaskCompletionSource, IDisposable
    {
        public ScheduledCall? Call { get; set; }

        public void Dispose() => TrySetCanceled(ending);
    }

    sealed class EndAction(Action action) : IDisposable
    {
        public void Dispose() => action();
    }
}
