using Tormel.Game.Challenges.Daily;
using Tormel.Game.Challenges.Levels;
using Tormel.Game.Ui.FeatureButtons;
using Xunit;

namespace Tormel.Tests.Challenges;

/// <summary>The calendar as a player meets it, and what it makes of clocks.</summary>
public class CalendarTests
{
    static readonly DateTime noon = new(2026, 7, 17, 12, 0, 0);

    [Fact]
    public void The_level_of_the_day_is_played_from_the_calendar_and_leads_back_to_it()
    {
        using var played = Open(noon);
        Assert.True(played.Player.Press("Play"));
        played.Player.Wait(1);
        played.Player.WaitForLevel();
        Assert.True(PlayedGame.World.hasChallengeRemainingMovesAndTime);
        played.ClearUntil(0);

        Assert.True(played.Player.WaitFor(() => played.Player.FindText("Done!") != null, 20));
        Assert.True(DailyChallengeService.IsDayCompleted(noon.Date));
        Assert.Equal(1, DailyChallengeService.GetCurrentRewardProgress(2026, 7));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_day_counts_from_the_moment_of_the_win()
    {
        using var played = Open(noon);
        played.Player.Press("Play");
        played.Player.Wait(1);
        played.Player.WaitForLevel();
        played.ClearUntil(0);
        played.Player.WaitFor(static () => PlayedGame.World.isLevelComplete, 5);
        played.Crash();

        Assert.True(DailyChallengeService.IsDayCompleted(noon.Date));
    }

    [Fact]
    public void A_missed_day_is_played_after_a_break()
    {
        using var played = Open(noon);
        Assert.True(played.Player.Press("14"));
        Assert.True(played.Player.Press("Play"));
        Assert.True(played.Player.WaitFor(static () => ChallengesService.IsPlaying, 10));
        Assert.Equal(new(2026, 7, 14), PlayedGame.World.lastDailyChallengePlayedMetadata.Date);
    }

    /// <summary>Whoever lets the game run over night finds the new day, also when it begins a month.</summary>
    [Fact]
    public void The_calendar_turns_its_page_at_midnight()
    {
        using var played = Open(new(2026, 7, 31, 23, 59, 57));
        Assert.NotNull(played.Player.FindText("July 2026"));
        played.Player.Wait(3);
        Assert.NotNull(played.Player.FindText("August 2026"));
        Assert.NotNull(played.Player.FindText("August 1"));
        Assert.True(played.Player.Press("Jul"));
        Assert.True(played.Player.Press("30"));
        Assert.NotNull(played.Player.FindText("July 30"));
        Assert.Empty(played.Errors);
    }

    [Theory]
    [InlineData("Asia/Tokyo")]
    [InlineData("Pacific/Honolulu")]
    [InlineData("Europe/Berlin")]
    public void A_year_has_each_day_once_wherever_it_is_lived(string zone)
    {
        using var host = GameHost.Start();
        host.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        var game = Contexts.sharedInstance.game;
        var known = new Dictionary<DateTime, int[]>();
        var end = new DateTime(2027, 8, 1);
        for (var now = new DateTime(2026, 8, 1); now < end; now = now.AddHours(11))
        {
            host.Clock.SetUtcNow(now);
            // As at a new start.
            if (game.hasDailyChallengesMonthData)
                game.RemoveDailyChallengesMonthData();
            foreach (var month in DailyChallengeService.GetMonthData())
            {
                var levels = month.DailyChallenges.Select(level => level.LevelId).ToArray();
                Assert.Equal(DateTime.DaysInMonth(month.Year, month.Month), levels.Length);
                Assert.Equal(levels.Length, levels.Distinct().Count());
                if (!known.TryAdd(month.DateTime, levels))
                    Assert.Equal(known[month.DateTime], levels);
            }
            Assert.Equal(now.Date, DailyChallengeService.Today);
            DailyChallengeService.CompleteDay(DailyChallengeService.Today);
        }

        for (var month = new DateTime(2026, 8, 1); month < end; month = month.AddMonths(1))
            Assert.Equal(
                DateTime.DaysInMonth(month.Year, month.Month),
                DailyChallengeService.GetNewRewardProgress(month.Year, month.Month)
            );
    }

    [Fact]
    public void A_clock_that_is_set_back_brings_no_day_twice()
    {
        using var host = GameHost.Start();
        foreach (var day in (int[])[5, 6, 5, 4, 6])
        {
            host.Clock.SetUtcNow(new(2026, 7, day, 9, 0, 0));
            DailyChallengeService.CompleteDay(DailyChallengeService.Today);
        }
        Assert.Equal(3, DailyChallengeService.GetNewRewardProgress(2026, 7));
        // Long before the calendar begins there is a day to play, too.
        host.Clock.SetUtcNow(new(2012, 2, 29));
        Assert.Equal(29, DailyChallengeService.GetLastAvailableMonth().Days);
    }

    static PlayedGame Open(DateTime now)
    {
        var played = new PlayedGame(PlayedGame.At(41));
        played.Player.WaitForQuietLevel();
        played.Game.Host.Clock.SetUtcNow(now);
        MainScreen.Open(Place.Calendar);
        played.Player.Wait(1);
        return played;
    }
}
