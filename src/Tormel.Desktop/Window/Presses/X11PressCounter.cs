using System.Runtime.InteropServices;
using static Tormel.Desktop.Window.Xlib;

namespace Tormel.Desktop.Window.Presses;

/// <summary>Listens to the mouse on a connection of its own, beside the one of the window.</summary>
public sealed unsafe partial class X11PressCounter : IPressCounter
{
    const int AllMasterDevices = 1;
    const int RawButtonPress = 15;
    const int GenericEvent = 35;

    readonly nint display;
    readonly int extension;
    readonly byte[] buttonMeanings = new byte[3];

    public X11PressCounter()
    {
        display = XOpenDisplay(null);
        if (display == 0)
            throw new PlatformNotSupportedException("There is no X server.");
        int major = 2,
            minor = 0;
        if (
            XQueryExtension(display, "XInputExtension", out extension, out _, out _) == 0
            || XIQueryVersion(display, ref major, ref minor) != 0
        )
        {
            Dispose();
            throw new PlatformNotSupportedException("The X server doesn't report single presses.");
        }
        fixed (byte* meanings = buttonMeanings)
            _ = XGetPointerMapping(display, meanings, buttonMeanings.Length);
        var wanted = 1 << RawButtonPress;
        var mask = new EventMask(AllMasterDevices, sizeof(int), &wanted);
        _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        _ = XFlush(display);
    }

    public int Take()
    {
        var presses = 0;
        while (XPending(display) > 0)
        {
            Event next;
            _ = XNextEvent(display, &next);
            if (next.Type != GenericEvent || next.Extension != extension)
                continue;
            if (XGetEventData(display, &next) == 0)
                continue;
            if (IsPrimary(next.Press->Button))
                presses++;
            XFreeEventData(display, &next);
        }
        return presses;
    }

    public void Dispose() => _ = XCloseDisplay(display);

    // Left-handed people swap the buttons.
    bool IsPrimary(int button) =>
        button >= 1 && button <= buttonMeanings.Length && buttonMeanings[button - 1] == 1;

    [StructLayout(LayoutKind.Sequential)]
    readonly struct EventMask(int device, int length, int* bits)
    {
        readonly int device = device;
        readonly int length = length;
        readonly int* bits = bits;
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(
        nint display,
        string name,
        out int opcode,
        out int firstEvent,
        out int firstError
    );

    [LibraryImport("libX11.so.6")]
    private static partial int XGetPointerMapping(nint display, byte* map, int length);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Event* cookie);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Event* cookie);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(
        nint display,
        nint window,
        EventMask* masks,
        int count
    );
}
