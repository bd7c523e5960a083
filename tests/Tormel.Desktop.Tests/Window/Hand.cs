using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Tormel.Desktop.Tests.Window;

/// <summary>Moves the real mouse and presses its buttons, and keys, as the window system sees them.</summary>
sealed partial class Hand : IDisposable
{
    public const uint Left = 1;
    public const uint Right = 3;
    const uint WheelUp = 4;

    readonly nint display = XOpenDisplay(null);

    /// <summary>The library comes with most X servers, not with all.</summary>
    public static bool Exists =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libXtst.so.6", out _);

    /// <param name="pixel">Counted from the window's upper left corner.</param>
    public void Move(Vector2 pixel)
    {
        var place = pixel + Raylib.GetWindowPosition();
        _ = XTestFakeMotionEvent(
            display,
            -1,
            (int)MathF.Round(place.X),
            (int)MathF.Round(place.Y),
            0
        );
        _ = XFlush(display);
    }

    public void Press(uint button) => Send(button, isDown: true);

    public void Release(uint button) => Send(button, isDown: false);

    public void TurnWheel()
    {
        Press(WheelUp);
        Release(WheelUp);
    }

    /// <param name="key">The number of its place on the keyboard.</param>
    public void PressKey(byte key) => SendKey(key, isDown: true);

    public void ReleaseKey(byte key) => SendKey(key, isDown: false);

    /// <summary>Lets a key type another letter, as keyboards of other countries do.</summary>
    public void Label(byte key, char letter)
    {
        var letters = (nuint)letter;
        _ = XChangeKeyboardMapping(display, key, 1, in letters, 1);
        _ = XSync(display, 0);
    }

    /// <summary>Lets the desktop enlarge all windows that open from now on; 1 for their own size.</summary>
    public void Enlarge(float times)
    {
        const int Text = 31;
        var resources = XInternAtom(display, "RESOURCE_MANAGER", 0);
        var value = Encoding.ASCII.GetBytes($"Xft.dpi:\t{96 * times:F0}\n");
        var root = XDefaultRootWindow(display);
        _ = XChangeProperty(display, root, resources, Text, 8, 0, value, value.Length);
        _ = XSync(display, 0);
    }

    /// <summary>Tells the window below the mouse that it was minimised or brought back, as the desktop around it does.</summary>
    public void Minimise(bool isAway)
    {
        const int Normal = 1;
        const int Iconic = 3;
        var root = XDefaultRootWindow(display);
        _ = XQueryPointer(display, root, out _, out var window, out _, out _, out _, out _, out _);
        var state = XInternAtom(display, "WM_STATE", 0);
        ReadOnlySpan<nint> value = [isAway ? Iconic : Normal, 0];
        var bytes = MemoryMarshal.AsBytes(value);
        _ = XChangeProperty(display, window, state, state, 32, 0, bytes, value.Length);
        _ = XFlush(display);
    }

    /// <summary>Lays another window over the left upper corner of the display for a moment.</summary>
    public void CoverCorner(int size)
    {
        var root = XDefaultRootWindow(display);
        var cover = XCreateSimpleWindow(display, root, 0, 0, (uint)size, (uint)size, 0, 0, 0);
        _ = XMapRaised(display, cover);
        _ = XSync(display, 0);
        _ = XDestroyWindow(display, cover);
        _ = XSync(display, 0);
    }

    /// <summary>What somebody sees there on the display.</summary>
    public nuint ColorAt(Vector2 place)
    {
        const int AsPixels = 2;
        var root = XDefaultRootWindow(display);
        var image = XGetImage(display, root, (int)place.X, (int)place.Y, 1, 1, ~0u, AsPixels);
        var color = XGetPixel(image, 0, 0);
        _ = XDestroyImage(image);
        return color;
    }

    public void Dispose() => _ = XCloseDisplay(display);

    void Send(uint button, bool isDown)
    {
        _ = XTestFakeButtonEvent(display, button, isDown ? 1 : 0, 0);
        _ = XFlush(display);
    }

    void SendKey(byte key, bool isDown)
    {
        _ = XTestFakeKeyEvent(display, key, isDown ? 1 : 0, 0);
        _ = XFlush(display);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(
        nint display,
        nint window,
        out nint root,
        out nint child,
        out int rootX,
        out int rootY,
        out int x,
        out int y,
        out uint buttons
    );

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeProperty(
        nint display,
        nint window,
        nint property,
        nint type,
        int format,
        int mode,
        ReadOnlySpan<byte> data,
        int count
    );

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeKeyboardMapping(
        nint display,
        int firstKey,
        int lettersOfEach,
        in nuint letters,
        int count
    );

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeKeyEvent(nint display, uint key, int isDown, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(
        nint display,
        int screen,
        int x,
        int y,
        nuint delay
    );

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(
        nint display,
        uint button,
        int isDown,
        nuint delay
    );

    [LibraryImport("libX11.so.6")]
    private static partial nint XCreateSimpleWindow(
        nint display,
        nint parent,
        int x,
        int y,
        uint width,
        uint height,
        uint border,
        nuint borderColor,
        nuint color
    );

    [LibraryImport("libX11.so.6")]
    private static partial int XMapRaised(nint display, nint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyWindow(nint display, nint window);

    [LibraryImport("libX11.so.6")]
    private static partial nint XGetImage(
        nint display,
        nint window,
        int x,
        int y,
        uint width,
        uint height,
        nuint planes,
        int format
    );

    [LibraryImport("libX11.so.6")]
    private static partial nuint XGetPixel(nint image, int x, int y);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyImage(nint image);
}
