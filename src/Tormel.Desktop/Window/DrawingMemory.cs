using System.Runtime.InteropServices;

namespace Tormel.Desktop.Window;

/// <summary>
/// Where the processor draws, each picture takes many megabytes and frees them again. Linux would hand them back and
/// fetch them anew every time, which takes longer than the drawing itself.
/// </summary>
static unsafe partial class DrawingMemory
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;
    const int Megabyte = 1 << 20;

    const int InLargePages = 14;
    const int PageSize = 4096;

    // Larger ones wouldn't become part of the memory that is kept.
    const int PieceSize = 30 * Megabyte;
    const int Pieces = 3;

    /// <summary>Where Linux shows graphics cards.</summary>
    static readonly string[] cards = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

    /// <summary>Lets the program keep what it will need again for the next picture. Call it from the thread that draws.</summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            // The second one is the most that is allowed.
            _ = SetOption(TrimThreshold, 2 * Pieces * PieceSize);
            _ = SetOption(MapThreshold, 32 * Megabyte);
            Widen();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with habits of its own.
        }
    }

    /// <summary>
    /// Has the system hand over the memory of the next pictures in large pages: whatever is drawn for the first time would
    /// stop for thousands of small ones. Without a graphics card all of it will be needed soon, so it is fetched beside the
    /// start; otherwise nothing is taken before it is used.
    /// </summary>
    static void Widen()
    {
        var pieces = new nint[Pieces];
        for (var i = 0; i < Pieces; i++)
        {
            pieces[i] = (nint)NativeMemory.Alloc(PieceSize);
            var start = (pieces[i] + PageSize - 1) / PageSize * PageSize;
            _ = Advise((void*)start, PieceSize - PageSize, InLargePages);
        }
        if (HasCard)
            Free(pieces);
        else
            ThreadPool.QueueUserWorkItem(Fetch, pieces, preferLocal: false);
    }

    public static bool HasCard => Array.Exists(cards, Path.Exists);

    static void Fetch(nint[] pieces)
    {
        foreach (var piece in pieces)
            for (var place = 0; place < PieceSize; place += PageSize)
                ((byte*)piece)[place] = 0;
        Free(pieces);
    }

    static void Free(nint[] pieces)
    {
        foreach (var piece in pieces)
            NativeMemory.Free((void*)piece);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "madvise")]
    private static partial int Advise(void* start, nuint size, int advice);
}
