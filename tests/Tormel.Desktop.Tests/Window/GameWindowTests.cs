using System.Numerics;
using Raylib_cs;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

public sealed class GameWindowTests : IDisposable
{
    readonly Host host = new(
        new()
        {
            Store = new MemoryStore(),
            ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
        }
    );
    readonly Hand hand = new();

    static Vector2 DisplaySize => new(Raylib.GetMonitorWidth(0), Raylib.GetMonitorHeight(0));

    public void Dispose()
    {
        hand.Enlarge(1);
        hand.Dispose();
        host.Dispose();
    }

    [WindowFact(NeedsMouse = true)]
    public void On_an_enlarged_desktop_the_mouse_points_where_it_is_after_every_change_of_the_window()
    {
        hand.Enlarge(1.5f);
        using var display = new Display(host.Content, 640, 400);
        using var loop = new GameLoop(display, host, game: null);
        AssertPointsRight(loop, new(960, 600));

        Raylib.SetWindowSize(800, 500);
        AssertPointsRight(loop, new(800, 500));

        host.Screen.FillsDisplay = true;
        AssertPointsRight(loop, DisplaySize);

        host.Screen.FillsDisplay = false;
        AssertPointsRight(loop, new(800, 500));
    }

    [WindowFact(NeedsMouse = true)]
    public void A_window_too_large_for_the_display_gets_smaller_and_leaves_room_for_title_and_task_bar()
    {
        using var display = new Display(host.Content, 4000, 3000);
        using var loop = new GameLoop(display, host, game: null);
        loop.Play();

        var (top, size) = (Raylib.GetWindowPosition().Y, display.Window.Size);
        Assert.InRange(top, 30, 300);
        Assert.InRange(top + size.Y, 320, DisplaySize.Y - 30);
        AssertPointsRight(loop, size);
    }

    [WindowFact(NeedsMouse = true, NeedsManager = true)]
    public void A_maximised_window_fills_the_display_and_comes_back_as_it_was()
    {
        using var manager = WindowManager.Start();
        using var display = new Display(host.Content, 4000, 3000);
        using var loop = new GameLoop(display, host, game: null);
        loop.PlayUntil(() => display.Window.Size.X == DisplaySize.X);
        var maximised = display.Window.Size;
        Assert.InRange(maximised.Y, DisplaySize.Y * 0.9f, DisplaySize.Y - 10);
        AssertPointsRight(loop, maximised);

        host.Screen.FillsDisplay = true;
        AssertPointsRight(loop, DisplaySize);

        host.Screen.FillsDisplay = false;
        AssertPointsRight(loop, maximised);

        Raylib.RestoreWindow();
        AssertPointsRight(loop, Vector2.Truncate(DisplaySize * 0.85f));
    }

    /// <summary>Whoever deletes the saved game gets another window.</summary>
    [WindowFact]
    public void A_window_closed_in_full_screen_leaves_the_next_one_as_any_other()
    {
        for (var i = 0; i < 2; i++)
        {
            using var display = new Display(host.Content, 640, 400);
            using var loop = new GameLoop(display, host, game: null);
            host.Screen.FillsDisplay = false;
            loop.PlayUntil(() => display.Window.Size == new Vector2(640, 400));

            host.Screen.FillsDisplay = true;
            loop.PlayUntil(() => display.Window.Size == DisplaySize);
        }
    }

    [WindowFact(NeedsMouse = true)]
    public void A_game_at_rest_shows_again_what_another_window_has_covered()
    {
        using var display = new Display(host.Content, 640, 400);
        using var loop = new GameLoop(display, host, game: null);
        loop.Play();
        Raylib.SetWindowPosition(0, 0);
        loop.Play();
        var color = hand.ColorAt(new(50, 50));

        hand.CoverCorner(100);
        Assert.NotEqual(color, hand.ColorAt(new(50, 50)));

        loop.PlayUntil(() => hand.ColorAt(new(50, 50)) == color);
    }

    void AssertPointsRight(GameLoop loop, Vector2 size)
    {
        loop.PlayUntil(() => host.Screen.WindowSize == size);
        var pixel = Vector2.Round(size * 0.8f);
        loop.PlayUntil(() =>
        {
            // Again and again, since the window may still be on its way.
            hand.Move(pixel);
            return host.Pointer.Position == host.Screen.FromWindow(pixel);
        });
    }
}
