using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;
using Tormel.Game.Main.Startup;

namespace Tormel.Game.Main;

/// <summary>Drives start-up and running game from the host's steps, and passes on pause and quit.</summary>
public sealed class AppController
{
    readonly CorvaneService corvane = CorvaneService.Instance;
    LoadingFailure? shownFailure;
    Node? failureView;
    bool hasBegun;
    bool hasQuit;

    public LoadingSequence Loading { get; } =
        new(StartupSteps.All, first: typeof(DisableSplashScreenLoader));

    /// <summary>The player asked for the end of the game from within.</summary>
    public bool WantsToQuit => hasQuit || corvane.StartsOver || corvane.IsLeaving;

    public bool StartsOver => corvane.StartsOver;

    public void Start()
    {
        TimerService.Instance.IsAppPaused = () => corvane.AppPausedService.IsPaused;
        TimerService.Instance.IsAdShowing = () => corvane.AppPausedService.IsShowingAd;
        FailedSystem.Taker = TakeError;
        Host.Current.Scope.OnEnd(static () => FailedSystem.Taker = null);
        Loading.Start().FireAndForget();
    }

    /// <summary>
    /// Once the player plays, one broken rule or view must not stop all the others. Without a file that a rule needs, such as
    /// the next level, there is nothing left to play: then the player is told.
    /// </summary>
    bool TakeError(Exception error)
    {
        if (!hasBegun)
            return false;
        if (error is ContentException)
            Loading.Fail("game", error);
        else
            Host.Current.Settings.OnError(error);
        return true;
    }

    public void Update()
    {
        Loading.Update();
        corvane.LoadingProgress = Loading.Progress;
        ShowFailure();
        try
        {
            corvane.Update();
            hasBegun |= GameStateService.Instance.IsGameReady;
        }
        catch (Exception error) when (!hasBegun && IsGameStarting)
        {
            // Half a game would look like a whole one that does nothing.
            Loading.Fail("game", error);
        }
        if (hasBegun)
            SaveTroubles.Tell();
    }

    static bool IsGameStarting => Contexts.sharedInstance.app.isActiveGame;

    /// <summary>A step that took too long may still end: then the start goes on as if nothing had been.</summary>
    void ShowFailure()
    {
        if (Loading.Failure == shownFailure)
            return;
        shownFailure = Loading.Failure;
        failureView?.Destroy();
        failureView =
            shownFailure == null ? null : StartTroubleView.Show(shownFailure, () => hasQuit = true);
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
