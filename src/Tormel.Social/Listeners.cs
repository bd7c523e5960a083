using Tormel.Engine;

namespace Tormel.Social;

/// <summary>
/// Calls listeners one by one. A mistake in one is reported like any other and changes neither what the others hear nor
/// how a request ends that the server has already carried out.
/// </summary>
static class Listeners
{
    public static void Shield(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(listener);
    }

    public static void Shield<T>(Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(() => listener(value));
    }

    public static void Shield<T1, T2>(Action<T1, T2>? listeners, T1 first, T2 second)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard(() => listener(first, second));
    }

    static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Host.Current.Settings.OnError(error);
        }
    }
}
