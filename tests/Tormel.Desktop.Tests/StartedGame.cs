using System.Diagnostics;
using Xunit;

namespace Tormel.Desktop.Tests;

/// <summary>The game as a program of its own, to which the system can say something else than to the tests.</summary>
sealed class StartedGame : IDisposable
{
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    readonly Process process;

    public StartedGame(Dictionary<string, string> environment, params string[] options)
    {
        // It finds its libraries as these tests do.
        var tests = typeof(StartedGame).Assembly.Location;
        var start = new ProcessStartInfo(
            "dotnet",
            [
                "exec",
                "--depsfile",
                Path.ChangeExtension(tests, "deps.json"),
                typeof(GameRunner).Assembly.Location,
                .. options,
            ]
        );
        foreach (var (name, value) in environment)
            start.Environment[name] = value;
        process = Process.Start(start)!;
    }

    public void ExpectGoodEnd()
    {
        Assert.True(process.WaitForExit(Patience));
        Assert.Equal((int)ExitCode.Done, process.ExitCode);
    }

    public void Dispose()
    {
        process.Kill();
        process.Dispose();
    }
}
