using Tormel.Desktop.Tests.Sound;
using Tormel.Desktop.Tests.Window;
using Xunit;

namespace Tormel.Desktop.Tests;

/// <summary>
/// A test that opens a window; some also move the mouse and change the desktop's settings. So none runs where somebody may be at
/// work: `.ci/window` gives them a display of their own.
/// </summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public const string OwnDisplay = "TORMEL_TESTS_OWN_DISPLAY";

    public WindowFactAttribute()
    {
        if (OperatingSystem.IsMacOS())
            Skip = "Only the first thread of a program may open a window here.";
        else if (!HasOwnDisplay)
            Skip = "It needs a display of its own: run .ci/window.";
    }

    /// <summary>It moves the mouse itself.</summary>
    public bool NeedsMouse
    {
        get;
        init
        {
            field = value;
            if (value && !Hand.Exists)
                Skip ??= "Nothing can move the mouse here: libXtst is missing.";
        }
    }

    /// <summary>It starts one, and ends it.</summary>
    public bool NeedsSoundServer
    {
        get;
        init
        {
            field = value;
            if (value && !SoundServer.Exists)
                Skip ??= "There is no sound server to try: pulseaudio is missing.";
        }
    }

    /// <summary>Somebody must give the window a frame, and the size that a desktop gives it.</summary>
    public bool NeedsManager
    {
        get;
        init
        {
            field = value;
            if (value && !WindowManager.Exists)
                Skip ??= "No window manager can be started here: openbox is missing.";
        }
    }

    static bool HasOwnDisplay => Environment.GetEnvironmentVariable(OwnDisplay) == "1";
}
