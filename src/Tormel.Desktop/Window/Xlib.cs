using System.Runtime.InteropServices;

namespace Tormel.Desktop.Window;

/// <summary>
/// The window system of Linux, for what the library doesn't tell. Each user has a connection of its own, so that nobody takes
/// the other's events.
/// </summary>
static unsafe partial class Xlib
{
    const string Library = "libX11.so.6";

    /// <summary>An event, with the fields of those kinds that somebody here uses.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    public struct Event
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(32)]
        public int Extension;

        [FieldOffset(48)]
        public RawPress* Press;

        [FieldOffset(32)]
        public nint Window;

        [FieldOffset(40)]
        public nint Message;

        [FieldOffset(48)]
        public int BitsOfEach;

        [FieldOffset(56)]
        public fixed long Values[5];
    }

    [StructLayout(LayoutKind.Explicit)]
    public struct RawPress
    {
        [FieldOffset(56)]
        public int Button;
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint XOpenDisplay(string? name);

    [LibraryImport(Library)]
    public static partial int XCloseDisplay(nint display);

    [LibraryImport(Library)]
    public static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(Library)]
    public static partial int XFlush(nint display);

    [LibraryImport(Library)]
    public static partial int XPending(nint display);

    [LibraryImport(Library)]
    public static partial int XNextEvent(nint display, Event* next);

    [LibraryImport(Library)]
    public static partial int XSelectInput(nint display, nint window, nint mask);

    [LibraryImport(Library)]
    public static partial int XSendEvent(
        nint display,
        nint window,
        int propagates,
        nint mask,
        Event* sent
    );

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    /// <summary>Other programs wait until <see cref="XUngrabServer"/>, so none of their windows can vanish meanwhile.</summary>
    [LibraryImport(Library)]
    public static partial int XGrabServer(nint display);

    [LibraryImport(Library)]
    public static partial int XUngrabServer(nint display);

    [LibraryImport(Library)]
    public static partial int XQueryTree(
        nint display,
        nint window,
        out nint root,
        out nint parent,
        out nint* children,
        out int count
    );

    [LibraryImport(Library)]
    public static partial int XGetWindowProperty(
        nint display,
        nint window,
        nint property,
        nint offset,
        nint length,
        int deletes,
        nint wantedType,
        out nint type,
        out int format,
        out nint count,
        out nint bytesLeft,
        out nint* values
    );

    [LibraryImport(Library)]
    public static partial int XFree(void* data);
}
