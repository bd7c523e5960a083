using Tormel.Game.Blocks.Levels.Counters;
using Xunit;

namespace Tormel.Tests.App;

public class RoundsTests
{
    [Fact]
    public void A_round_begins_without_points_and_the_best_result_stays()
    {
        using var host = Engine.Game.Start();
        var state = Contexts.sharedInstance.gameState;
        host.Store.SetInt("Chess.HighScore", 30);
        var rounds = new RoundsFeature(Contexts.sharedInstance, "Chess");
        rounds.Commit();
        rounds.Initialize();

        state.isStartRound = true;
        rounds.Execute();
        Assert.Equal((0, 30), (state.score.Value, state.highScore.Value));

        foreach (var (points, best) in ((int, int)[])[(20, 30), (50, 50), (40, 50)])
        {
            state.ReplaceScore(points);
            rounds.Execute();
            Assert.Equal(best, state.highScore.Value);
        }
        Assert.Equal(50, host.Store.GetInt("Chess.HighScore"));

        state.isStartRound = false;
        state.isStartRound = true;
        rounds.Execute();
        Assert.Equal(40, state.score.Value);
    }
}
