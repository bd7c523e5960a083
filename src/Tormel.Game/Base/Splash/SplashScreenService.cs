using Tormel.Game.Base.Blockers;

namespace Tormel.Game.Base.Splash;

/// <summary>Makes room for a question that must be answered before the game starts.</summary>
public static class SplashScreenService
{
    public static void SetSplashScreenBlocker(
        Contexts contexts,
        SplashScreenBlockerReason reason,
        bool added
    )
    {
        if (added)
            contexts.app.splashBlockers.Add(reason);
        else
            contexts.app.splashBlockers.Remove(reason);
    }

    /// <summary>The splash screen is away until the task has ended, also when it fails.</summary>
    public static async Task<T> HideSplashScreenAndRunTask<T>(
        Contexts contexts,
        SplashScreenBlockerReason reason,
        Task<T> task
    )
    {
        if (!task.IsCompleted)
            contexts.app.splashBlockers.Add(reason);
        try
        {
            return await task;
        }
        finally
        {
            contexts.app.splashBlockers.Remove(reason);
        }
    }
}
