using System.Diagnostics;
using System.Globalization;
using Tormel.Desktop.Options;
using Tormel.Desktop.Sound;
using Tormel.Desktop.Vibration;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Sound;
using Tormel.Engine.Storage;
using Tormel.Engine.Time;
using Tormel.Game.Base.Loading;
using Tormel.Game.Base.Themes;
using Tormel.Game.Features.Modes;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Game.Main.Developer.ToolPanel;
using Tormel.Game.Main.Startup;

namespace Tormel.Desktop;

/// <summary>Starts the game as the options ask for it, with or without a window.</summary>
public sealed class GameRunner(LaunchOptions options)
{
    /// <summary>The game's clock shouldn't run far ahead before anybody sees it.</summary>
    const int StepsWithoutWindow = 30;

    static readonly TimeSpan PatienceWithoutPicture = TimeSpan.FromSeconds(0.4);

    readonly string content = Path.Combine(System.AppContext.BaseDirectory, "content");
    readonly ClosingSignals signals = new();
    bool startsOver;

    public ExitCode Run()
    {
        using var closing = signals;
        // Beside the start: before the first font is there, all those of the system are looked through. Any call of the class
        // from here would wait for that.
        Task.Run(static () => Fonts.Get(FontWeight.Regular, 1)).FireAndForget();
        try
        {
            ExitCode result;
            do result = Play();
            while (startsOver);
            return result;
        }
        catch (PlatformNotSupportedException error)
        {
            Console.Error.WriteLine(error.Message);
            return ExitCode.Stopped;
        }
        catch (StoreException error)
        {
            Console.Error.WriteLine(error.Message);
            if (!options.IsHeadless)
                ShowTrouble(new("saved game", error));
            return error.Obstacle == StoreObstacle.FromLaterVersion
                ? ExitCode.Refused
                : ExitCode.Stopped;
        }
    }

    /// <summary>Who started the game with a click sees no terminal.</summary>
    void ShowTrouble(LoadingFailure failure)
    {
        using var host = new Host(
            new()
            {
                Store = new MemoryStore(),
                ContentFolder = content,
                OnError = Log.Exception,
            }
        );
        using var display = new Display(host.Content, options.Size.Width, options.Size.Height);
        using var loop = new GameLoop(display, host, game: null);
        var hasQuit = false;
        StartTroubleView.Show(failure, () => hasQuit = true);
        loop.Run(() => hasQuit || signals.IsClosing || loop.Played >= options.Seconds);
        TakePicture(display, host);
    }

    ExitCode Play()
    {
        using var run = options.IsHeadless ? PlayHeadless() : PlayInWindow();
        startsOver = run.Game.StartsOver;
        if (run.Game.Failure is { } failure)
        {
            Console.Error.WriteLine(failure.Message);
            return ExitCode.Stopped;
        }
        if (run.Marathon is { } marathon && marathon.Won < options.BotLevels)
            return ExitCode.NotWon;
        if (run.End())
            return ExitCode.Done;
        Console.Error.WriteLine("The disk is full or locked: the game couldn't be saved.");
        return ExitCode.NotSaved;
    }

    GameRun Begin()
    {
        var run = new GameRun(options, content);
        ChooseLook(run.Game).FireAndForget();
        OpenScreen(run.Game).FireAndForget();
        BeginMode(run.Game).FireAndForget();
        if (options.IsDeveloper)
            DebugPanel.ListenToKey(run.Game.Host);
        return run;
    }

    async Task ChooseLook(TormelGame game)
    {
        await game.Host.Scope.Until(() => ThemesService.IsLoaded);
        if (options.Theme is { } theme)
            ThemesService.Instance.UseUntilEnd(theme);
    }

    async Task OpenScreen(TormelGame game)
    {
        await game.Host.Scope.Until(() => game.IsReady);
        if (options.ScreenName is { } screen)
            await ScreenNames.Open(screen);
    }

    async Task BeginMode(TormelGame game)
    {
        await game.Host.Scope.Until(() => game.TakesTaps);
        if (options.Mode is { } mode)
            ModeStarts.All[mode]();
    }

    GameRun PlayHeadless()
    {
        var run = Begin();
        var (game, marathon) = (run.Game, run.Marathon);
        var end = options.Seconds ?? (marathon is null ? 60 : double.PositiveInfinity);
        var began = Stopwatch.GetTimestamp();
        while (
            game.Failure == null && !IsOver(game, marathon) && game.Host.Clock.UnscaledTime < end
        )
            game.Step();
        var played = game.Host.Clock.UnscaledTime;
        var took = Stopwatch.GetElapsedTime(began).TotalSeconds;
        if (game.Failure == null)
            Console.WriteLine(
                $"{played:F0} s of play in {took:F1} s, {played / took:F0} times as fast"
            );
        return run;
    }

    /// <summary>The system takes its time to open a window, so the game begins and loads meanwhile.</summary>
    GameRun PlayInWindow()
    {
        using var isOpen = new CancellationTokenSource();
        var loading = Task.Run(() => BeginToLoad(isOpen.Token));
        try
        {
            using var display = new Display(new(content), options.Size.Width, options.Size.Height);
            display.Prepare();
            // Usually the game is as good as there: then a picture of its loading would only hold it up.
            isOpen.CancelAfter(PatienceWithoutPicture);
            var run = loading.GetAwaiter().GetResult();
            Play(run.Game, run.Marathon, display);
            return run;
        }
        catch
        {
            isOpen.Cancel();
            Task.WaitAny(loading);
            if (loading.IsCompletedSuccessfully)
                loading.Result.Dispose();
            throw;
        }
    }

    GameRun BeginToLoad(CancellationToken isOpen)
    {
        try
        {
            var run = Begin();
            var game = run.Game;
            game.Host.Screen.Resize(options.Size.Width, options.Size.Height);
            for (
                var steps = 0;
                steps < StepsWithoutWindow
                    && !isOpen.IsCancellationRequested
                    && !game.IsSeen
                    && game.Failure == null;
                steps++
            )
            {
                var began = Stopwatch.GetTimestamp();
                game.Step();
                // Nothing was to be done: what is still loading does so on other threads.
                if (Stopwatch.GetElapsedTime(began).TotalMilliseconds < 0.5)
                    Thread.Sleep(1);
            }
            return run;
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(null);
        }
    }

    void Play(TormelGame game, LevelMarathon? marathon, Display display)
    {
        var host = game.Host;
        using var loop = new GameLoop(display, host, game);
        loop.Run(() => loop.Played >= options.Seconds || IsOver(game, marathon));
        // The bot stops between two levels; a picture is worth more with a pile in it.
        var end = loop.Played + 10;
        if (options.ScreenshotFile != null && marathon is { IsStuck: false })
            loop.Run(() => Contexts.sharedInstance.game.isAllFadeInComplete || loop.Played >= end);
        TakePicture(display, host);
    }

    void TakePicture(Display display, Host host)
    {
        if (options.ScreenshotFile is not { } file)
            return;
        using var picture = display.Photograph(host);
        PictureFile.Write(picture, file);
    }

    bool IsOver(TormelGame game, LevelMarathon? marathon) =>
        game.WantsToQuit || signals.IsClosing || marathon is { IsOver: true };
}
