using System.Numerics;
using Raylib_cs;

namespace Tormel.Desktop.Window;

/// <summary>
/// The system's window, measured in pixels. Where a desktop enlarges everything, or gives a window another size than it was
/// asked for, the library mixes pixels with the size that it asked for: whoever needs a size or the mouse asks here.
/// </summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>What title bar and task bar leave of the display's height.</summary>
    const float FreeHeight = 0.85f;

    Vector2 sizeBefore;
    Vector2 placeBefore;
    bool wasMaximised;

    /// <param name="width">On an enlarged desktop the window grows with everything else.</param>
    /// <param name="height">See <paramref name="width"/>.</param>
    /// <param name="isHidden">It is there to draw into, and nobody sees it.</param>
    public GameWindow(int width, int height, bool isHidden)
    {
        // Always running: else the library waits for the player once the window is minimised, and nobody could end the game.
        var flags =
            ConfigFlags.ResizableWindow
            | ConfigFlags.HighDpiWindow
            | ConfigFlags.VSyncHint
            | ConfigFlags.AlwaysRunWindow;
        // Nobody should see how it finds its place.
        if (isHidden || !OperatingSystem.IsMacOS())
            flags |= ConfigFlags.HiddenWindow;
        Raylib.SetConfigFlags(flags);
        using (new WindowTrouble())
            Raylib.InitWindow(width, height, "Tormel");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(320, 320);
        if (OperatingSystem.IsMacOS())
            return;
        // The library divides by how much the desktop enlarged the window at first, also when it has long had another size.
        Raylib.SetMouseScale(1, 1);
        if (isHidden)
            return;
        FitDisplay();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    public Vector2 Size => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Counted from the upper left corner.</summary>
    public Vector2 Mouse => Raylib.GetMousePosition() * PixelsPerUnit;

    // Only macOS measures windows in units of several pixels.
    static float PixelsPerUnit => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI().X : 1;

    /// <summary>It covers the whole display, and comes back as it was before.</summary>
    public bool FillsDisplay
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (OperatingSystem.IsMacOS())
                Raylib.ToggleBorderlessWindowed();
            else if (value)
                Fill();
            else
                ComeBack();
        }
    }

    void Fill()
    {
        wasMaximised = Raylib.IsWindowMaximized();
        // A maximised window keeps its size, and the task bar would stay in sight.
        if (wasMaximised)
            Raylib.RestoreWindow();
        (sizeBefore, placeBefore) = (Size, Raylib.GetWindowPosition());
        Raylib.ToggleBorderlessWindowed();
    }

    void ComeBack()
    {
        Raylib.ToggleBorderlessWindowed();
        // The library has only kept what it once asked for.
        Raylib.SetWindowSize((int)sizeBefore.X, (int)sizeBefore.Y);
        Raylib.SetWindowPosition((int)placeBefore.X, (int)placeBefore.Y);
        if (wasMaximised)
            Raylib.MaximizeWindow();
    }

    /// <summary>
    /// A window that is too large for the display would have its title bar above it and its lowest buttons behind the task
    /// bar: it begins maximised, and fits once the player makes it smaller.
    /// </summary>
    void FitDisplay()
    {
        const int Main = 0;
        var display = new Vector2(Raylib.GetMonitorWidth(Main), Raylib.GetMonitorHeight(Main));
        var room = display with { Y = display.Y * FreeHeight };
        var size = Vector2.Min(Size, room);
        if (size == Size)
            return;
        var corner = Raylib.GetMonitorPosition(Main) + (display - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        Raylib.MaximizeWindow();
    }

    public void Dispose() => Raylib.CloseWindow();
}
