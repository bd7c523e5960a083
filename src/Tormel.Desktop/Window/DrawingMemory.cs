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
    const int HugePages = 14;
    const int HugePage = 2 * Megabyte;
    const int PieceSize = 24 * Megabyte;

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
            PreferHugePages();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    /// <summary>
    /// Pictures lie in the memory that this thread gets next. In large pages the system hands it out with a few faults
    /// instead of thousands. Nothing is taken here that isn't used later.
    /// </summary>
    static unsafe void PreferHugePages()
    {
        Span<nint> pieces = stackalloc nint[4];
        foreach (ref var piece in pieces)
        {
            piece = (nint)NativeMemory.Alloc(PieceSize);
            var start = (piece + HugePage - 1) / HugePage * HugePage;
            _ = Advise(start, (nuint)(piece + PieceSize - start), HugePages);
        }
        foreach (var piece in pieces)
            NativeMemory.Free((void*)piece);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "madvise")]
    private static partial int Advise(nint address, nuint length, int advice);
}
