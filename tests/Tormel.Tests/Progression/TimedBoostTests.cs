/*
 * Checks, with a local variable as the clock, that a second TimedBoost restores what the first
 * left, less the time away, and ends once.
 */
using Tormel.Game.Base.Boosts;
using Xunit;

namespace Tormel.Tests.Progression;

public class TimedBoostTests
{
    [Theory]
    [InlineData(40, 60)]
    [InlineData(99, 1)]
    [InlineData(100, 0)]
    public void A_boost_runs_on_while_the_game_is_closed(int secondsAway, float left)
    {
        using var host = GameHost.Start();
        var time = 1000L;
        var boost = new TimedBoost("Boost", () => time);
        boost.Grant(70);
        boost.CountDown(10);
        boost.Grant(40);
        // 70 less 10 plus 40 leaves 100 to run, while Total adds up both grants to 110.
        Assert.Equal((110, 100f), (boost.Total, boost.Remaining));

        time += secondsAway;
        var again = new TimedBoost("Boost", () => time);
        again.Restore();
        Assert.Equal((left > 0, left), (again.IsRunning, again.Remaining));

        var ends = 0;
        again.Ended += () => ends++;
        again.CountDown(left);
        again.CountDown(1);
        Assert.Equal(left > 0 ? 1 : 0, ends);
    }
}
