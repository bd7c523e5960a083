namespace Tormel.Desktop.Window.Presses;

/// <summary>
/// Counts how often the primary button went down. The window only tells whether it is down now, so a quick tap on a
/// touchpad, pressed and released between two looks, would go unnoticed.
/// </summary>
public interface IPressCounter : IDisposable
{
    /// <summary>Presses since the last call, in whatever window they were.</summary>
    int Take();

    static IPressCounter? Open()
    {
        try
        {
            return OperatingSystem.IsLinux() ? new X11PressCounter()
                : OperatingSystem.IsWindows() ? new WindowsPressCounter()
                : OperatingSystem.IsMacOS() ? new MacPressCounter()
                : null;
        }
        catch (Exception error)
            when (error
                    is DllNotFoundException
                        or EntryPointNotFoundException
                        or PlatformNotSupportedException
            )
        {
            // Slower taps still arrive.
            return null;
        }
    }
}
