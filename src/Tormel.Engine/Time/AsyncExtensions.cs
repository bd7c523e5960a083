namespace Tormel.Engine.Time;

/// <summary>Tasks that nobody awaits, and short waits outside of any scope.</summary>
public static class AsyncExtensions
{
    /// <summary>Lets a task run by itself. An error in it is reported like every other.</summary>
    public static async void FireAndForget(this Task task) => await task;

    /// <summary>Calls after a time, whatever the game's time scale; for the life of a view use its scope.</summary>
    public static void ExecuteWithDelay(
        float delay,
        Action action,
        CancellationToken token = default
    )
    {
        if (token.IsCancellationRequested)
            return;
        Host.Current.Scope.After(
            delay,
            () =>
            {
                if (!token.IsCancellationRequested)
                    action();
            },
            unscaled: true
        );
    }

    public static async Task WaitForFrame(int frameCount = 1)
    {
        for (; frameCount > 0; frameCount--)
            await Host.Current.Scope.NextStep();
    }
}
