using System.Collections.Concurrent;

namespace Tormel.Engine.Time;

/// <summary>
/// Brings continuations and actions of other threads to the game's thread. One <see cref="Turn"/> a step runs
/// what was queued before it; what is queued meanwhile runs in the next one.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> queue = new();
    int thread = Environment.CurrentManagedThreadId;

    /// <summary>The game begins beside the opening of its window, on another thread than the one it goes on with.</summary>
    internal void Follow() => thread = Environment.CurrentManagedThreadId;

    public override void Post(SendOrPostCallback d, object? state) => queue.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId != thread)
            throw new NotSupportedException("Nobody waits for the game's thread: use Post.");
        d(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs it at once on the game's own thread, from any other one in the next step.</summary>
    public void Queue(Action action)
    {
        if (Environment.CurrentManagedThreadId == thread)
            action();
        else
            Post(static a => ((Action)a!)(), action);
    }

    /// <summary>Runs each entry after taking it off the queue, so that an error never repeats.</summary>
    public void Turn(Action<Exception> onError)
    {
        for (var left = queue.Count; left > 0 && queue.TryDequeue(out var entry); left--)
        {
            try
            {
                entry.Call(entry.State);
            }
            catch (OperationCanceledException error) when (IsWanted(error))
            {
                // A method waited for something in a scope that has ended: it ends with it.
            }
            catch (Exception error)
            {
                onError(error);
            }
        }
    }

    /// <summary>Somebody called it off. What took too long is a failure, though it looks alike.</summary>
    internal static bool IsWanted(OperationCanceledException error) =>
        error.CancellationToken.IsCancellationRequested
        && error.InnerException is not TimeoutException;
}
