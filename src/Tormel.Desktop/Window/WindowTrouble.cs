using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Tormel.Desktop.Window;

/// <summary>
/// Listens while the window opens. Where there is no display or no OpenGL 3.3, the library says so and then runs on into a
/// crash, so this is the last moment at which the player can be told.
/// </summary>
sealed unsafe class WindowTrouble : IDisposable
{
    // The sound card opens on another thread meanwhile, and the game goes on without one.
    [ThreadStatic]
    static bool opensWindow;

    public WindowTrouble()
    {
        opensWindow = true;
        Raylib.SetTraceLogCallback(&Hear);
    }

    public void Dispose()
    {
        Raylib.SetTraceLogCallback(&Logging.LogConsole);
        opensWindow = false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* arguments)
    {
        var message = Marshal.PtrToStringUTF8((nint)text) ?? "";
        if (!opensWindow || !message.Contains("Failed to initialize"))
            return;
        Console.Error.WriteLine(
            "Tormel can't open a window: it needs a display and OpenGL 3.3. With --headless it plays without."
        );
        Environment.Exit((int)ExitCode.Stopped);
    }
}
