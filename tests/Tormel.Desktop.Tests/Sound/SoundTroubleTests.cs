using Xunit;

namespace Tormel.Desktop.Tests.Sound;

public sealed class SoundTroubleTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("tormel-test-");

    [WindowFact]
    public void Where_no_sound_card_answers_the_game_is_played_silently()
    {
        using var game = StartGame(soundServer: "nowhere");

        game.ExpectGoodEnd();
    }

    [WindowFact(NeedsSoundServer = true)]
    public void When_the_sound_server_ends_the_game_plays_on_and_can_be_closed()
    {
        using var server = new SoundServer(folder);
        using var game = StartGame(server.Address);
        Assert.True(SpinWait.SpinUntil(server.Plays, StartedGame.Patience));

        server.Kill();

        game.ExpectGoodEnd();
    }

    StartedGame StartGame(string soundServer) =>
        new(new() { ["PULSE_SERVER"] = soundServer }, "--data", folder.FullName, "--seconds", "3");

    public void Dispose() => folder.Delete(recursive: true);
}
