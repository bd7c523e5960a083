using System.Globalization;
using Tormel.Engine.Maths;
using Tormel.Game.Features.League.Popups;
using Tormel.Game.Features.League.Rivals;
using Tormel.Game.Features.League.Week;
using Xunit;

namespace Tormel.Tests.League;

public class LeagueRanksTests
{
    /// <summary>Draws numbers that were chosen before.</summary>
    sealed class Drawn(params int[] numbers) : RandomService(0)
    {
        int next;

        public override int Int(int minValue, int maxValue) => numbers[next++];
    }

    static readonly LeaderboardLeagueAttributes league = new(
        LeaderboardLeagueType.Bronze,
        new(250, 350),
        10,
        new(1, 6),
        new(5, 10),
        0
    );

    [Theory]
    // A straight line to place 100.
    [InlineData(900, 10, 11, 880, 20, 0, 50)]
    // The last move of the way.
    [InlineData(900, 54, 55, 100, 800, 0, 55)]
    // Others overtake at every tenth move, and are overtaken again.
    [InlineData(400, 27, 30, 370, 41, 11, 57, 4, 2, 5)]
    // More moves than the way is long don't lead beyond the first place.
    [InlineData(500, 0, 71, 1, 999, 0, 49)]
    public void MovesBecomePlaces(
        int rank,
        int before,
        int total,
        int expected,
        int gain,
        int loss,
        params int[] drawn
    )
    {
        var change = LeagueRanks.AfterMoves(league, rank, before, total, new Drawn(drawn));

        Assert.Equal(expected, change.From(rank));
        Assert.Equal(loss, change.Loss);
        if (expected > 1)
            Assert.Equal(gain, change.Gain);
    }

    [Theory]
    [InlineData("2026-12-25 20:00", "2026-12-19 03:00")] // Friday evening
    [InlineData("2026-12-26 02:59", "2026-12-26 03:00")] // Saturday, a little ahead
    [InlineData("2026-12-26 03:00", "2026-12-26 03:00")]
    [InlineData("2026-12-27 12:00", "2026-12-26 03:00")]
    public void AWeekBeginsOnSaturdayAtThreeWhereThePlayerIs(string now, string start)
    {
        using var host = GameHost.Start();
        host.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone(
            "far",
            TimeSpan.FromHours(-9),
            null,
            null
        );
        host.Clock.SetUtcNow(DateTime.Parse(now, CultureInfo.InvariantCulture).AddHours(9));

        Assert.Equal(
            DateTime.Parse(start, CultureInfo.InvariantCulture),
            LeaderboardService.GetWeekStartDateTime()
        );
    }

    [Fact]
    public void OthersKeepTheirPlacesForTheWeek()
    {
        using var host = GameHost.Start();
        var week = new DateTime(2026, 12, 19, 3, 0, 0);
        var rivals = new LeagueRivals(week, LeaderboardLeagueType.Gold);
        var before = rivals.At(499, 500);

        // Whoever was overtaken stands right below.
        Assert.Equal(before, new LeagueRivals(week, LeaderboardLeagueType.Gold).At(500, 499));
        Assert.NotEqual(
            before,
            new LeagueRivals(week.AddDays(7), LeaderboardLeagueType.Gold).At(499, 500)
        );

        var moves = Enumerable
            .Range(1, 1000)
            .Select(rank => LeagueRivals.MovesAt(rank, 400, 180, 350))
            .ToArray();
        Assert.Equal(moves.OrderDescending(), moves);
        Assert.Equal(180, moves[399]);
    }

    [Theory]
    [InlineData(1, 0.29f)]
    [InlineData(10, 5 * 0.09f + 5 * 0.34f)]
    public void AClimbEndsSlowly(int places, float seconds) =>
        Assert.Equal(seconds, LeagueClimb.TimesOf(places).Sum(), 2);
}
