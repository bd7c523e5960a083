using System.Runtime.InteropServices;

namespace Tormel.Desktop.Window.Presses;

/// <summary>macOS counts all presses since the session began.</summary>
public sealed partial class MacPressCounter : IPressCounter
{
    const int Session = 0;
    const int LeftMouseDown = 1;

    uint seen = CGEventSourceCounterForEventType(Session, LeftMouseDown);

    public int Take()
    {
        var now = CGEventSourceCounterForEventType(Session, LeftMouseDown);
        var presses = (int)(now - seen);
        seen = now;
        return presses;
    }

    public void Dispose() { }

    [LibraryImport("/System/Library/Frameworks/ApplicationServices.framework/ApplicationServices")]
    private static partial uint CGEventSourceCounterForEventType(int state, int eventType);
}
