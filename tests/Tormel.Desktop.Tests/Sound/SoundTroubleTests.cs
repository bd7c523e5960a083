using System.Diagnostics;
using Xunit;

namespace Tormel.Desktop.Tests.Sound;

public sealed class SoundTroubleTests : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("tormel-test-");

    [WindowFact]
    public void Where_no_sound_card_answers_the_game_is_played_silently()
    {
        using var game = StartGame(soundServer: "nowhere");

        Assert.True(game.WaitForExit(patience));
        Assert.Equal((int)ExitCode.Done, game.ExitCode);
    }

    [WindowFact(NeedsSoundServer = true)]
    public void When_the_sound_server_ends_the_game_plays_on_and_can_be_closed()
    {
        using var server = new SoundServer(folder);
        using var game = StartGame(server.Address);
        try
        {
            Assert.True(SpinWait.SpinUntil(server.Plays, patience));
            server.Kill();

            Assert.True(game.WaitForExit(patience));
            Assert.Equal((int)ExitCode.Done, game.ExitCode);
        }
        finally
        {
            game.Kill();
        }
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
                "3",
            ]
        );
        start.Environment["PULSE_SERVER"] = soundServer;
        return Process.Start(start)!;
    }

    public void Dispose() => folder.Delete(recursive: true);
}
