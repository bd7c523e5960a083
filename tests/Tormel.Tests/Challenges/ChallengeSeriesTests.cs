using Tormel.Game.Features.Challenges.Levels;
using Xunit;

namespace Tormel.Tests.Challenges;

public sealed class ChallengeSeriesTests
{
    [Theory]
    [InlineData("", 5, 15, "10 15 20 25 35 45 55 70 85 100")]
    [InlineData("10,20,30", 5, 15, "10 20 30 40 50")]
    [InlineData("7", 5, 5, "7 12 17")]
    [InlineData("10,30", 5, 15, "10 30 50 70")]
    [InlineData("10,x", 5, 5, "10 15 20")] // A damaged list doesn't count.
    public void Steps_change_evenly(string list, int first, int last, string values)
    {
        using var host = GameHost.Start();
        var count = values.Split(' ').Length;
        Assert.Equal(
            values,
            string.Join(' ', new ChallengeSeries(list, first, last, count).Values)
        );
    }
}
