namespace Tormel.Engine.Time;

public static class AsyncExtensions
{
    /// <summary>
    /// Lets a task run by itself. An error in it is reported like every other, instead of getting lost; that its scope has
    /// ended is none.
    /// </summary>
    public static async void FireAndForget(this Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException error) when (MainThread.IsWanted(error)) { }
    }
}
