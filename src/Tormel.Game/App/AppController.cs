using Tormel.Game.App.Loading;
using Tormel.Game.App.Startup;

namespace Tormel.Game.App;

/// <summary>Drives start-up and running game from the host's steps, and passes on pause and quit.</summary>
public sealed class AppController
{
    readonly CorvaneService corvane = CorvaneService.Instance;

    public LoadingSequence Loading { get; } =
        new(StartupSteps.All, first: typeof(DisableSplashScreenLoader));

    public void Start()
    {
        TimerService.Instance.IsAppPaused = () => corvane.AppPausedService.IsPaused;
        TimerService.Instance.IsAdShowing = () => corvane.AppPausedService.IsShowingAd;
        Loading.Start().FireAndForget();
    }

    public void Update()
    {
        Loading.Update();
        corvane.LoadingProgress = Loading.Progress;
        corvane.Update();
    }

    /// <summary>The window was minimised or came back, or the system went to sleep or woke up.</summary>
    public void SetPaused(bool isPaused)
    {
        corvane.AppPausedService.IsPaused = isPaused;
        if (isPaused)
            CorvaneService.SaveIfDirty();
    }

    public void Quit()
    {
        Loading.Stop();
        corvane.Deinit();
    }
}
