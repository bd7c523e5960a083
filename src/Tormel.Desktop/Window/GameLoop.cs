using System.Diagnostics;
using Raylib_cs;
using Tormel.Desktop.Rendering;
using Tormel.Engine;
using Tormel.Game.Main;

namespace Tormel.Desktop.Window;

/// <summary>Hands input to the game, steps it at its own pace and shows it at the display's.</summary>
/// <param name="game">The whole game; without it only the host's scene is stepped, as in a preview.</param>
public sealed class GameLoop(Display display, Host host, TormelGame? game) : IDisposable
{
    // Longer than any stall: the machine was asleep.
    static readonly TimeSpan sleep = TimeSpan.FromSeconds(20);

    readonly FixedSteps steps = new();
    readonly InputPump input = new(host, display.Window);
    readonly StartTimes start = new();
    readonly AdaptiveQuality quality = display.Quality;
    long lastTurn = Stopwatch.GetTimestamp();
    long lastPicture;
    bool wasMoving;
    bool isResting;

    /// <summary>Seconds that the game was played.</summary>
    public double Played { get; private set; }

    /// <summary>Runs until the player closes the window or <paramref name="isOver"/> says so.</summary>
    public void Run(Func<bool> isOver)
    {
        while (!Raylib.WindowShouldClose() && !isOver())
            Turn();
    }

    /// <summary>Input, the steps that are due, and a picture if anything looks different.</summary>
    public void Turn()
    {
        var now = Stopwatch.GetTimestamp();
        var passed = Stopwatch.GetElapsedTime(lastTurn, now);
        lastTurn = now;
        input.Look();
        // Also on the way to the rest: a key or button that is let go then would seem to be held for ever.
        input.Pump();
        if (display.Window.IsMinimised || passed > sleep)
        {
            Rest();
            return;
        }
        Play(passed.TotalSeconds);
        Show();
        start.Note(hasPicture: lastPicture > 0, game);
    }

    public void Dispose() => input.Dispose();

    void Play(double seconds)
    {
        if (isResting)
        {
            isResting = false;
            // The game asks how long it was away, and the player may have travelled meanwhile.
            KeepCalendar();
            TimeZoneInfo.ClearCachedData();
            host.Clock.Zone = TimeZoneInfo.Local;
            game?.Resume();
            steps.Restart();
            return;
        }
        display.Window.FillsDisplay = host.Screen.FillsDisplay;
        var due = steps.Advance(seconds);
        for (var left = due; left > 0; left--)
        {
            if (left == 1)
                display.Renderer.Placements.Remember(host);
            Step();
        }
        Played += due * Host.StepSeconds;
        KeepCalendar();
    }

    void Step()
    {
        if (game != null)
            game.Step();
        else
            host.Step();
    }

    void Rest()
    {
        if (!isResting)
            game?.Pause();
        isResting = true;
        Raylib.WaitTime(0.1);
    }

    void Show()
    {
        display.Renderer.Placements.Share = steps.Share;
        display.Renderer.Quality = quality.Quality;
        display.Renderer.QualityAtRest = quality.AtRest;
        var drawings = display.Drawings;
        var isShown = TryShow();
        if (display.Mistake is { } mistake && game is { Failure: null })
            game.Fail(mistake);
        var hasMoved = display.Drawings > drawings;
        if (isShown)
            WaitForDisplay();
        else
            Raylib.WaitTime(steps.Wait);
        var now = Stopwatch.GetTimestamp();
        // Only drawings that follow one another tell how fast this machine is.
        if (hasMoved && wasMoving)
        {
            var seconds = Stopwatch.GetElapsedTime(lastPicture, now).TotalSeconds;
            quality.Add(seconds);
            host.TellPictureShown(seconds);
        }
        wasMoving = hasMoved;
        if (isShown)
            lastPicture = now;
    }

    /// <summary>A picture that fails leaves the one before it in the window, and the game goes on.</summary>
    bool TryShow()
    {
        try
        {
            return display.Show(host);
        }
        catch (Exception error)
        {
            host.Settings.OnError(error);
            return false;
        }
    }

    // Most systems wait for the display by themselves.
    void WaitForDisplay()
    {
        var wanted = host.Screen.TargetFrameRate;
        var seconds =
            1.0 / (wanted > 0 ? Math.Min(wanted, display.RefreshRate) : display.RefreshRate);
        var early = seconds - Stopwatch.GetElapsedTime(lastPicture).TotalSeconds;
        if (early > seconds * 0.1)
            Raylib.WaitTime(early);
    }

    // Dropped steps and pauses leave the game's calendar behind.
    void KeepCalendar()
    {
        var now = DateTime.UtcNow;
        if ((now - host.Clock.UtcNow).Duration() > TimeSpan.FromSeconds(1))
            host.Clock.SetUtcNow(now);
    }
}
