using System.Numerics;
using System.Text;
using Raylib_cs;
using Tormel.Desktop.Window.Presses;
using Tormel.Engine;
using Tormel.Engine.Input;

namespace Tormel.Desktop.Window;

/// <summary>Hands the window's mouse and keys to the game, in screen points.</summary>
public sealed class InputPump(Host host, GameWindow window) : IDisposable
{
    readonly QuickTaps taps = new(IPressCounter.Open());

    /// <summary>Keys that typed a plus or minus and are still held.</summary>
    readonly Dictionary<KeyboardKey, Key> signs = [];
    KeyboardKey latest;
    Vector2 mouse;

    /// <summary>Looks at mouse, keys and window.</summary>
    public void Look()
    {
        taps.Count();
        window.Look();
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
        ReleaseSigns();
        PumpQuickKeys();
        for (var c = Raylib.GetCharPressed(); c != 0; c = Raylib.GetCharPressed())
        {
            if (Rune.IsValid(c))
                host.Keyboard.Type(new Rune(c).ToString());
            if (c is '+' or '-')
                PressSign(c == '+' ? Key.Plus : Key.Minus);
        }
    }

    /// <summary>
    /// The window tells keys by where they are on an English keyboard. Others have plus and minus elsewhere: what a key types
    /// tells where.
    /// </summary>
    void PressSign(Key sign)
    {
        if (Array.Exists(KeyMap.All, key => key.From == latest) || !signs.TryAdd(latest, sign))
            return;
        host.Keyboard.Press(sign);
    }

    void ReleaseSigns()
    {
        foreach (var (key, sign) in signs)
            if (!Raylib.IsKeyDown(key) && signs.Remove(key))
                host.Keyboard.Release(sign);
    }

    /// <summary>A key that went down and up again since the last look is in no other list.</summary>
    void PumpQuickKeys()
    {
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            latest = (KeyboardKey)key;
            foreach (var (from, to) in KeyMap.All)
                if (from == latest && !Raylib.IsKeyDown(from))
                {
                    host.Keyboard.Press(to);
                    host.Keyboard.Release(to);
                }
        }
    }

    void PumpMouse()
    {
        var pointer = host.Pointer;
        var before = mouse;
        mouse = host.Screen.FromWindow(window.Mouse);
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
}
