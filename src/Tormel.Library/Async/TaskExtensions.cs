using System.Collections;

namespace Tormel.Library.Async;

public static class TaskExtensions
{
    public static Task AwaitUntil(Func<bool> condition) => Host.Current.Scope.Until(condition);

    /// <summary>A wait that is cancelled ends like one that is over.</summary>
    public static Task AwaitUntil(Func<bool> condition, CancellationToken token) =>
        token.IsCancellationRequested
            ? Task.CompletedTask
            : AwaitUntil(() => token.IsCancellationRequested || condition());

    public static void RunAsync(this Task task) => task.FireAndForget();

    /// <summary>An error ends with the call that hears of it.</summary>
    public static void RunAsync(this Task task, Action<Exception>? onException) =>
        task.FireAndForget(onException, rethrowException: false);

    public static async void RunAsync(this Task task, Action onComplete)
    {
        await task;
        onComplete();
    }

    public static async void RunAsync<T>(this Task<T> task, Action<T> onComplete) =>
        onComplete(await task);

    public static IEnumerator ToRoutine(this Task task)
    {
        task.RunAsync();
        while (!task.IsCompleted)
            yield return null;
    }

    public static IEnumerator ToRoutine(this Task task, Action<Exception>? onException)
    {
        task.RunAsync(onException);
        while (!task.IsCompleted)
            yield return null;
    }

    /// <summary>Waits for the first one to end in any way, and cancels the others.</summary>
    public static Task WhenAnyWithCancelRest(
        this IEnumerable<Func<CancellationToken, Task>> tasks,
        CancellationToken token
    ) => tasks.Race(token);

    /// <summary>Answers with the one that was first.</summary>
    static async Task<Task> Race(
        this IEnumerable<Func<CancellationToken, Task>> tasks,
        CancellationToken token
    )
    {
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(token);
        try
        {
            return await Task.WhenAny(tasks.Select(start => start(linked.Token)).ToArray());
        }
        finally
        {
            await linked.CancelAsync();
        }
    }

    /// <summary>True when the first one was done first; the other one is cancelled.</summary>
    public static async Task<bool> AwaitCompleteFirstOrSecond(
        Func<CancellationToken, Task> firstFunc,
        Func<CancellationToken, Task> secondFunc,
        CancellationToken token
    )
    {
        Task? first = null;
        var winner = await new[] { token => first = firstFunc(token), secondFunc }.Race(token);
        return winner == first && first.IsCompletedSuccessfully;
    }
}

public static class CancellationTokenExtensions
{
    public static Task AwaitCancellationRequested(this CancellationToken token) =>
        TaskExtensions.AwaitUntil(static () => false, token);
}

/// <summary>Runs routines: code that does a piece in each step and yields in between.</summary>
public static class RoutinesService
{
    /// <returns>To be cancelled by who wants to stop it.</returns>
    public static ScheduledCall Run(IEnumerator routine)
    {
        ScheduledCall? call = null;
        call = Host.Current.Scope.EveryStep(() =>
        {
            if (!routine.MoveNext())
                call!.Cancel();
        });
        if (!routine.MoveNext())
            call.Cancel();
        return call;
    }

    public static void WaitOneFrame(Action callback) => WaitForFrameCount(1, callback);

    /// <summary>Calls that many steps later; at once for none.</summary>
    public static void WaitForFrameCount(int frameCount, Action? callback)
    {
        Run(Wait());

        IEnumerator Wait()
        {
            for (var left = frameCount; left > 0; left--)
                yield return null;
            callback?.Invoke();
        }
    }
}
