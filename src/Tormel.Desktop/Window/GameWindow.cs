using System.Numerics;
using Raylib_cs;

namespace Tormel.Desktop.Window;

/// <summary>
/// The system's window, measured in pixels. Where a desktop enlarges everything, or gives a window another size than it was
/// asked for, the library mixes pixels with the size that it asked for: whoever needs a size or the mouse asks here.
/// </summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>The share of the display that a window can have without touching the bars of the desktop.</summary>
    const float Room = 0.85f;

    readonly X11Window? x11;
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
        x11 = X11Window.Find();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    /// <summary>What it showed is lost, wholly or in part, and nobody but the game can draw it again.</summary>
    public bool NeedsPicture { get; set; }

    public bool IsMinimised => Raylib.IsWindowMinimized();

    public Vector2 Size => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Counted from the upper left corner.</summary>
    public Vector2 Mouse => Raylib.GetMousePosition() * PixelsPerUnit;

    // Only macOS measures windows in units of several pixels.
    static float PixelsPerUnit => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI().X : 1;

    /// <summary>Hears what happened to the window, its mouse and its keys since the last call.</summary>
    public void Look()
    {
        Raylib.PollInputEvents();
        NeedsPicture |= IsMinimised || x11?.LostPicture() == true;
    }

    /// <summary>It covers the whole display, and comes back as it was before.</summary>
    public bool FillsDisplay
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (x11?.TryFillDisplay(value) == true)
                return;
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
        // Else other programs that the player turns to would stay behind it.
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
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
        var wanted = Size;
        var size = Vector2.Min(wanted, display * Room);
        var corner = Raylib.GetMonitorPosition(Main) + (display - size) / 2;
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        if (size == wanted)
            return;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.MaximizeWindow();
    }

    public void Dispose()
    {
        x11?.Dispose();
        // The library would give the next window no frame either, and take it for one that fills the display.
        if (Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
        {
            // Nobody should see this one shrink. On macOS the next one would stay hidden, too.
            if (!OperatingSystem.IsMacOS())
                Raylib.SetWindowState(ConfigFlags.HiddenWindow);
            Raylib.ToggleBorderlessWindowed();
        }
        Raylib.CloseWindow();
    }
}
