using System.Numerics;
using System.Text;
using Raylib_cs;
using Tormel.Desktop.Window.Presses;
using Tormel.Engine;

namespace Tormel.Desktop.Window;

/// <summary>Hands the window's mouse and keys to the game, in screen points.</summary>
public sealed class InputPump(Host host) : IDisposable
{
    readonly QuickTaps taps = new(IPressCounter.Open());
    Vector2 mouse;

    /// <summary>Looks at mouse, keys and window.</summary>
    public void Look()
    {
        taps.Count();
        Raylib.PollInputEvents();
    }

    public void Dispose() => taps.Dispose();

    public void Pump()
    {
        PumpMouse();
        foreach (var (from, to) in KeyMap.All)
        {
            if (Raylib.IsKeyPressed(from))
                host.Keyboard.Press(to);
            if (Raylib.IsKeyReleased(from))
                host.Keyboard.Release(to);
        }
        PumpQuickKeys();
        for (var c = Raylib.GetCharPressed(); c != 0; c = Raylib.GetCharPressed())
            if (Rune.IsValid(c))
                host.Keyboard.Type(new Rune(c).ToString());
    }

    /// <summary>A key that went down and up again since the last look is in no other list.</summary>
    void PumpQuickKeys()
    {
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
            foreach (var (from, to) in KeyMap.All)
                if ((int)from == key && !Raylib.IsKeyDown(from))
                {
                    host.Keyboard.Press(to);
                    host.Keyboard.Release(to);
                }
    }

    void PumpMouse()
    {
        var pointer = host.Pointer;
        var before = mouse;
        mouse = host.Screen.FromWindow(Raylib.GetMousePosition() * PixelsPerUnit());
        if (mouse != before)
            pointer.Move(mouse);
        if (Raylib.IsMouseButtonPressed(MouseButton.Left))
            pointer.Press(mouse);
        if (Raylib.IsMouseButtonReleased(MouseButton.Left))
            pointer.Release(mouse);
        if (IsTappedUnseen())
        {
            pointer.Press(mouse);
            pointer.Release(mouse);
        }
        if (Raylib.IsMouseButtonDown(MouseButton.Right) && mouse != before)
            pointer.PanBy(mouse - before);
        var wheel = Raylib.GetMouseWheelMove();
        if (wheel != 0)
            pointer.Turn(wheel);
    }

    bool IsTappedUnseen() =>
        taps.Find(
            Raylib.IsMouseButtonDown(MouseButton.Left)
                || Raylib.IsMouseButtonReleased(MouseButton.Left)
        )
        && Raylib.IsWindowFocused()
        && Raylib.IsCursorOnScreen();

    // On a dense display the window is measured in units of several pixels.
    static float PixelsPerUnit() =>
        Raylib.GetRenderWidth() / (float)Math.Max(1, Raylib.GetScreenWidth());
}
