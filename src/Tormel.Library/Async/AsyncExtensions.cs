namespace Tormel.Library.Async;

public static class AsyncExtensions
{
    /// <summary>Lets a task run by itself and hears of its error, which is reported as well unless told otherwise.</summary>
    public static async void FireAndForget(
        this Task task,
        Action<Exception>? onException,
        bool rethrowException = true
    )
    {
        try
        {
            await task;
        }
        catch (Exception error) when (IsSettled(error)) { }

        bool IsSettled(Exception error)
        {
            onException?.Invoke(error);
            return !rethrowException;
        }
    }

    /// <summary>
    /// Lets a task run by itself. An error that <paramref name="onError"/> doesn't take goes to
    /// <paramref name="recovery"/> if it is of the right kind, else it is reported.
    /// </summary>
    public static async void FireAndForget<TException>(
        this Task task,
        Action<TException> recovery,
        Func<Exception, bool> onError
    )
        where TException : Exception
    {
        try
        {
            await task;
        }
        catch (Exception error) when (onError(error)) { }
        catch (TException error)
        {
            recovery(error);
        }
    }

    public static void ExecuteWithDelay(
        float delay,
        Action action,
        CancellationToken token = default
    ) => ExecuteWithDelayAsync(delay, action, token).FireAndForget();

    /// <summary>
    /// Calls after so many seconds, to the millisecond, also while the game's time stands still; -0.001 waits for ever.
    /// Cancelling is no error.
    /// </summary>
    public static async Task ExecuteWithDelayAsync(
        float delay,
        Action action,
        CancellationToken token = default
    )
    {
        var milliseconds = (int)(delay * 1000);
        ArgumentOutOfRangeException.ThrowIfLessThan(milliseconds, -1, nameof(delay));
        using var wait = new Scope("delayed call", Host.Current, Host.Current.Scope);
        using var cancelling = token.Register(wait.End);
        try
        {
            if (milliseconds < 0)
                await wait.Until(static () => false);
            else if (milliseconds > 0)
                await wait.Delay(milliseconds / 1000.0, unscaled: true);
            if (!token.IsCancellationRequested)
                action();
        }
        catch (TaskCanceledException) { }
    }

    /// <summary>Goes on so many steps after the next one.</summary>
    public static async Task WaitForFrame(int frameCount = 1)
    {
        for (var left = frameCount; left >= 0; left--)
            await Host.Current.Scope.NextStep();
    }
}

/// <summary>A task that doesn't run beside itself.</summary>
public sealed class SingleInstanceTask(Func<Task> task)
{
    Task? currentTask;

    /// <summary>Starts it, unless it still runs.</summary>
    public void Execute()
    {
        if (currentTask?.IsCompleted != false)
            currentTask = task();
    }
}

public interface IAsyncExecutor
{
    void ExecuteWithDelay(float delay, Action action, CancellationToken token = default);
}

public sealed class AsyncExecutor : IAsyncExecutor
{
    public void ExecuteWithDelay(float delay, Action action, CancellationToken token = default) =>
        AsyncExtensions.ExecuteWithDelay(delay, action, token);
}
