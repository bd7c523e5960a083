using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;
using Tormel.Game.Base.Splash;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Main;

/// <summary>The whole game on a host. The window, the tests and the headless run all start it here.</summary>
public sealed class TormelGame : IDisposable
{
    readonly AppController app;
    bool hasQuit;

    public Host Host { get; }

    /// <summary>The first screen is there and takes taps.</summary>
    public bool IsReady => GameStateService.Instance.IsGameReady;

    /// <summary>The first screen can be seen: nothing that tells of the loading covers it any more.</summary>
    public bool IsSeen => IsReady && !SplashScreenView.IsShown;

    /// <summary>There is a level, and its blocks answer to taps.</summary>
    public bool TakesTaps => IsReady && !BlockInteraction.IsDisabled(Contexts.sharedInstance);

    /// <summary>Why the game can't start; nothing as long as it can.</summary>
    public LoadingFailure? Failure => app.Loading.Failure;

    public LoadingSequence Loading => app.Loading;

    /// <summary>The player asked for the end of the game from within; whoever steps it should stop.</summary>
    public bool WantsToQuit => app.WantsToQuit;

    /// <summary>A new game should begin once this one has ended.</summary>
    public bool StartsOver => app.StartsOver;

    TormelGame(Host host)
    {
        Host = host;
        app = new AppController();
        host.Updated += app.Update;
    }

    public static TormelGame Start(HostSettings settings)
    {
        var game = new TormelGame(new Host(settings));
        RandomService.CreateRandomServices((int)settings.UtcNow.Ticks);
        game.app.Start();
        return game;
    }

    /// <summary>Whoever shows the game can't do so because of a mistake in a file: the player is told instead.</summary>
    public void Fail(ContentException mistake) => app.Loading.Fail("window", mistake);

    /// <summary>A paused game stands still: nothing runs until <see cref="Resume"/>.</summary>
    public void Step(double seconds = Host.StepSeconds)
    {
        if (!CorvaneService.Instance.AppPausedService.IsPaused)
            Host.Step(seconds);
    }

    public void Pause() => app.SetPaused(true);

    public void Resume() => app.SetPaused(false);

    /// <summary>Pauses, ends the game and saves last.</summary>
    public void Dispose()
    {
        if (hasQuit)
            return;
        hasQuit = true;
        try
        {
            Pause();
            app.Quit();
        }
        finally
        {
            Host.Store.Flush();
            Host.Dispose();
        }
    }
}
