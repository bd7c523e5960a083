namespace Tormel.Engine.Time;

/// <summary>A call that waits for its time. Cancelling it afterwards does nothing.</summary>
public sealed class ScheduledCall(Action action, double time, bool unscaled, bool repeats)
    : IDisposable
{
    internal Action Action { get; } = action;
    internal double Time { get; } = time;
    internal bool Unscaled { get; } = unscaled;
    internal bool Repeats { get; } = repeats;
    internal Scope? Owner { get; set; }

    /// <summary>It was cancelled or has been made.</summary>
    public bool IsCancelled { get; private set; }

    public void Cancel()
    {
        if (IsCancelled)
            return;
        IsCancelled = true;
        Owner?.Release(this);
    }

    void IDisposable.Dispose() => Cancel();
}
