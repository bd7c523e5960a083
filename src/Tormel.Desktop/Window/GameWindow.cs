using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using Tormel.Desktop.Rendering;
using Tormel.Engine;
using Tormel.Game.App;

namespace Tormel.Desktop.Window;

/// <summary>The window: hands input to the game, steps it and shows what it decided.</summary>
public sealed class GameWindow : IDisposable
{
    // Longer than any stall: the machine was asleep.
    static readonly TimeSpan sleep = TimeSpan.FromSeconds(20);

    readonly Host host;
    readonly TormelGame? game;
    readonly FixedSteps steps = new();
    readonly InputPump input;
    readonly WindowCanvas canvas;
    readonly ToyPainter toys;
    long lastTurn = Stopwatch.GetTimestamp();
    bool isResting;

    public SceneRenderer Renderer { get; }

    /// <summary>Seconds that the game was played in this window.</summary>
    public double Played { get; private set; }

    /// <param name="game">The whole game; without it only the host's scene is stepped, as in a preview.</param>
    public GameWindow(Host host, TormelGame? game, int width, int height)
    {
        this.host = host;
        this.game = game;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.VSyncHint
        );
        Raylib.InitWindow(width, height, "Tormel");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(320, 320);
        canvas = new();
        input = new(host);
        Renderer = new(host.Content);
        toys = new(host.Content, host.Interface.Sprites, Renderer.Models);
        FollowSize();
    }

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
        Raylib.PollInputEvents();
        if (Raylib.IsWindowMinimized() || passed > sleep)
            Rest();
        else
            Play(passed.TotalSeconds);
        if (!Draw())
            Raylib.WaitTime(0.004);
    }

    /// <summary>Shows the present moment; false when the window already does.</summary>
    public bool Draw()
    {
        FollowSize();
        toys.PaintNext();
        var changed = Renderer.Draw(host.Scene, host.Screen);
        if (!changed && !host.Interface.HasChanged)
            return false;
        DrawInterface();
        Raylib.SwapScreenBuffer();
        return true;
    }

    /// <summary>Writes the present moment to a PNG file, at full quality.</summary>
    public void Save(string file)
    {
        Renderer.Quality = Quality.Full;
        Renderer.Draw(host.Scene, host.Screen);
        DrawInterface();
        ScreenPicture.Save(file);
        Raylib.SwapScreenBuffer();
    }

    public void Dispose()
    {
        toys.Dispose();
        Renderer.Dispose();
        canvas.Dispose();
        Raylib.CloseWindow();
    }

    void Play(double seconds)
    {
        if (isResting)
        {
            isResting = false;
            game?.Resume();
            steps.Restart();
            return;
        }
        input.Pump();
        if (Raylib.IsKeyPressed(KeyboardKey.F11))
            Raylib.ToggleBorderlessWindowed();
        var due = steps.Advance(seconds);
        for (var left = due; left > 0; left--)
        {
            if (left == 1)
                Renderer.Placements.Remember(host.Scene);
            Step();
        }
        Played += due * Host.StepSeconds;
        Renderer.Placements.Share = steps.Share;
        KeepCalendar();
    }

    void DrawInterface()
    {
        var size = host.Screen.WindowSize;
        canvas.Draw((int)size.X, (int)size.Y, Renderer.Picture!, host.Interface);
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

    // Dropped steps and pauses leave the game's calendar behind.
    void KeepCalendar()
    {
        var now = DateTime.UtcNow;
        if ((now - host.Clock.UtcNow).Duration() > TimeSpan.FromSeconds(1))
            host.Clock.SetUtcNow(now);
    }

    void FollowSize()
    {
        var size = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (size.X > 0 && size.Y > 0 && host.Screen.WindowSize != size)
            host.Screen.Resize((int)size.X, (int)size.Y);
    }
}
