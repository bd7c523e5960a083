using System.Diagnostics;

namespace Tormel.Desktop.Tests.Window;

/// <summary>Gives windows a frame, a size and a place while it runs, as on every desktop.</summary>
sealed class WindowManager : IDisposable
{
    const string Program = "/usr/bin/openbox";

    readonly Process process;

    WindowManager(Process process) => this.process = process;

    public static bool Exists => File.Exists(Program);

    public static WindowManager Start()
    {
        var start = new ProcessStartInfo(Program, ["--sm-disable", "--startup", "echo ready"])
        {
            RedirectStandardOutput = true,
        };
        var process = Process.Start(start)!;
        // Where one runs already it says nothing and ends.
        if (process.StandardOutput.ReadLine() == null)
            process.WaitForExit();
        return new(process);
    }

    public void Dispose()
    {
        // Asked politely: a sudden end would leave word on the display that it is still there.
        if (!process.HasExited)
            using (var request = Process.Start("kill", $"{process.Id}"))
                request.WaitForExit();
        process.WaitForExit();
        process.Dispose();
    }
}
