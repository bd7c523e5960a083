using Tormel.Engine.Storage;
using Tormel.Game.Base.Time;
using Xunit;

namespace Tormel.Tests.App;

public sealed class AwayTimeTests
{
    static readonly Saved<DateTime> lastSeen = new("test.seen", default);

    readonly List<double> paid = [];

    [Fact]
    public void Each_absence_is_paid_once_whatever_ends_the_game()
    {
        using var game = new PlayedGame(PlayedGame.At(5));
        game.Player.WaitForLevel();
        Begin(game);
        Assert.Empty(Paid());

        // Minimised for an hour.
        game.Game.Pause();
        Wait(game, 3600);
        game.Game.Resume();
        Assert.Equal([3600], Paid());

        // Played for a minute, then the power went; what was played counts from the last save.
        game.Step(3600);
        PlayedGame.ClickFreeBlock();
        game.Step(60);
        game.Crash();
        Wait(game, 600);
        Begin(game);
        Assert.InRange(Assert.Single(Paid()), 600, 602);

        // Closed and opened at once, with a clock that was set back.
        game.Restart();
        Wait(game, -7200);
        Begin(game);
        game.Game.Pause();
        game.Game.Resume();
        Assert.Empty(Paid());
    }

    void Begin(PlayedGame game) =>
        _ = new AwayTime(game.Game.Host.Scope, lastSeen, away => paid.Add(away.TotalSeconds));

    /// <summary>The host of a new game begins at noon again: the calendar goes on from what was saved last.</summary>
    static void Wait(PlayedGame game, double seconds) =>
        game.Game.Host.Clock.SetUtcNow(lastSeen.Value.AddSeconds(seconds));

    List<double> Paid()
    {
        var now = paid.ConvertAll(static seconds => Math.Round(seconds));
        paid.Clear();
        return now;
    }
}
