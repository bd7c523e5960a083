using static Tormel.Desktop.Window.Xlib;

namespace Tormel.Desktop.Window;

/// <summary>
/// The game's window as X11 and its window manager know it: they tell when it lost its picture, and can let it fill the
/// display. The library asks them neither.
/// </summary>
sealed unsafe class X11Window : IDisposable
{
    const int Expose = 12;
    const int ClientMessage = 33;
    const nint ExposureMask = 1 << 15;
    const nint SubstructureMasks = 1 << 19 | 1 << 20;

    readonly nint display;
    readonly nint root;
    readonly nint window;

    X11Window(nint display)
    {
        this.display = display;
        root = XDefaultRootWindow(display);
        window = FindOwn();
        if (window != 0)
            _ = XSelectInput(display, window, ExposureMask);
        _ = XFlush(display);
    }

    /// <summary>
    /// Null where there is no X11. Call before the window is shown: window managers then put it into a frame, where it is
    /// harder to find.
    /// </summary>
    public static X11Window? Find()
    {
        if (!OperatingSystem.IsLinux())
            return null;
        var display = XOpenDisplay(null);
        if (display == 0)
            return null;
        var found = new X11Window(display);
        if (found.window != 0)
            return found;
        found.Dispose();
        return null;
    }

    /// <summary>Whether any of it must be drawn again since the last call: nobody keeps what another window covered.</summary>
    public bool LostPicture()
    {
        var isLost = false;
        while (XPending(display) > 0)
        {
            Event next;
            _ = XNextEvent(display, &next);
            isLost |= next.Type == Expose;
        }
        return isLost;
    }

    /// <summary>
    /// Whether a window manager does this. It also hides its task bar, lets other windows come to the front, and brings back
    /// the window as it was, maximised or not.
    /// </summary>
    public bool TryFillDisplay(bool fills)
    {
        var fullScreen = XInternAtom(display, "_NET_WM_STATE_FULLSCREEN", 0);
        if (!Read(root, "_NET_SUPPORTED").Contains(fullScreen))
            return false;
        var wish = new Event
        {
            Type = ClientMessage,
            Window = window,
            Message = XInternAtom(display, "_NET_WM_STATE", 0),
            BitsOfEach = 32,
        };
        wish.Values[0] = fills ? 1 : 0;
        wish.Values[1] = fullScreen;
        _ = XSendEvent(display, root, 0, SubstructureMasks, &wish);
        _ = XFlush(display);
        return true;
    }

    public void Dispose() => _ = XCloseDisplay(display);

    nint FindOwn()
    {
        _ = XGrabServer(display);
        _ = XQueryTree(display, root, out _, out _, out var windows, out var count);
        nint found = 0;
        // The newest is the last one.
        for (var i = count - 1; i >= 0 && found == 0; i--)
            if (Read(windows[i], "_NET_WM_PID") is [var id] && id == Environment.ProcessId)
                found = windows[i];
        _ = XUngrabServer(display);
        _ = XFree(windows);
        return found;
    }

    nint[] Read(nint of, string property)
    {
        const nint Most = 1024;
        const nint AnyType = 0;
        var name = XInternAtom(display, property, 0);
        _ = XGetWindowProperty(
            display,
            of,
            name,
            0,
            Most,
            0,
            AnyType,
            out _,
            out var bits,
            out var count,
            out _,
            out var values
        );
        var read = bits == 32 ? new ReadOnlySpan<nint>(values, (int)count).ToArray() : [];
        _ = XFree(values);
        return read;
    }
}
