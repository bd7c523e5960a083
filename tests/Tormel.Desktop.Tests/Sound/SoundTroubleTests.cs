using System.Diagnostics;
using Xunit;

namespace Tormel.Desktop.Tests.Sound;

public sealed class SoundTroubleTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("tormel-test-");

    [WindowFact]
    public void Where_no_sound_card_answers_the_game_is_played_silently()
    {
        using var game = StartGame(soundServer: "nowhere");

        Assert.True(game.WaitForExit(TimeSpan.FromSeconds(60)));
        Assert.Equal((int)ExitCode.Done, game.ExitCode);
    }

    /// <summary>A program of its own, which alone is told where its sound goes. It finds its libraries as these tests do.</summary>
    Process StartGame(string soundServer)
    {
        var tests = typeof(SoundTroubleTests).Assembly.Location;
        var start = new ProcessStartInfo(
            "dotnet",
            [
                "exec",
                "--depsfile",
                Path.ChangeExtension(tests, "deps.json"),
                typeof(GameRunner).Assembly.Location,
                "--data",
                folder.FullName,
                "--seconds",
                "1",
            ]
        );
        start.Environment["PULSE_SERVER"] = soundServer;
        return Process.Start(start)!;
    }

    public void Dispose() => folder.Delete(recursive: true);
}
