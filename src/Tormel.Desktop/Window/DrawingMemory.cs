using System.Runtime.InteropServices;

namespace Tormel.Desktop.Window;

/// <summary>
/// Where the processor draws, each picture takes many megabytes and frees them again. Linux would hand them back and
/// fetch them anew every time, which takes longer than the drawing itself.
/// </summary>
static partial class DrawingMemory
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;
    const int Megabyte = 1 << 20;

    /// <summary>Lets the program keep what it will need again for the next picture.</summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            // The second one is the most that is allowed.
            _ = SetOption(TrimThreshold, 128 * Megabyte);
            _ = SetOption(MapThreshold, 32 * Megabyte);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
