using System.Diagnostics;

namespace Tormel.Desktop.Tests.Sound;

/// <summary>A sound server of the test's own, which nobody hears.</summary>
sealed class SoundServer : IDisposable
{
    const string Program = "/usr/bin/pulseaudio";

    public static bool Exists => File.Exists(Program);

    readonly string socket;
    readonly Process process;

    public string Address => $"unix:{socket}";

    public SoundServer(DirectoryInfo folder)
    {
        socket = Path.Combine(folder.FullName, "sound");
        var start = new ProcessStartInfo(
            Program,
            [
                "-n",
                "--daemonize=no",
                "--use-pid-file=no",
                "--exit-idle-time=-1",
                "--log-level=error",
                $"--load=module-native-protocol-unix socket={socket} auth-anonymous=1",
                "--load=module-null-sink",
            ]
        );
        foreach (var name in new[] { "HOME", "XDG_RUNTIME_DIR", "PULSE_RUNTIME_PATH" })
            start.Environment[name] = folder.FullName;
        process = Process.Start(start)!;
    }

    /// <summary>Somebody plays something.</summary>
    public bool Plays()
    {
        Thread.Sleep(100);
        using var list = Process.Start(
            new ProcessStartInfo("pactl", ["--server", Address, "list", "short", "sink-inputs"])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;
        return list.StandardOutput.ReadToEnd().Length > 0;
    }

    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        Kill();
        process.Dispose();
    }
}
