using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.Challenges.Daily;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Library.Levels;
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
        Assert.Equal(1, played.Game.Host.Settings.Store.GetInt("DailyChallenge.Level.17.7.2026"));
        Assert.Equal(1, DailyChallengeService.GetCurrentRewardProgress(2026, 7));
        // The same day a year later is another one.
        played.Game.Host.Clock.SetUtcNow(noon.AddYears(1));
        Assert.False(DailyChallengeService.IsCurrentDay(noon.Date));
        Assert.False(DailyChallengeService.IsDayCompleted(DailyChallengeService.Today));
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
        played.Player.WaitForLevel();
        RunningChallenge.Leave();
        played.Player.Wait(1);
        var told = ChallengePlay.Events("level_end")[^1].Parameters;
        Assert.Single(told, static value => value.ParameterName == "progression");
    }

    [Fact]
    public void A_day_that_runs_out_of_moves_and_time_is_helped_on_after_a_break()
    {
        using var played = Open(noon);
        played.Player.Press("Play");
        played.Player.Wait(1);
        played.Player.WaitForLevel();
        var level = PlayedGame.World.currentDailyChallengeLevel;
        var (blocks, moves) = (PlayedGame.Left, Moves);
        Assert.Equal(level.Difficulty.MovesFor(blocks), moves);
        ChallengePlay.ClickHeldBlock(room: false);
        played.Step(10);
        Assert.Equal(moves - 1, Moves);

        PlayedGame.World.ReplaceChallengeRemainingMovesAndTime(0, 0.1f);
        Assert.True(played.Player.Press("More of both", 8));
        Assert.True(played.Player.WaitFor(static () => Moves > 0, 8));
        Assert.Equal(3, Moves);
        Assert.Equal(15.1f, PlayedGame.World.challengeRemainingMovesAndTime.Time, 0.02f);
        Assert.False(DailyChallengeService.IsDayCompleted(noon.Date));
    }

    static int Moves => PlayedGame.World.challengeRemainingMovesAndTime.Moves;

    /// <summary>Whoever lets the game run over night finds the new day, also when it begins a month.</summary>
    [Fact]
    public void The_calendar_turns_its_page_at_midnight()
    {
        using var played = Open(new(2026, 7, 31, 23, 59, 57));
        Assert.NotNull(played.Player.FindText("July 2026"));
        played.Player.Wait(3);
        Assert.NotNull(played.Player.FindText("August 2026"));
        Assert.NotNull(played.Player.FindText("1 August"));
        Assert.True(played.Player.Press("Jul"));
        Assert.True(played.Player.Press("30"));
        Assert.NotNull(played.Player.FindText("30 July"));
        Assert.Empty(played.Errors);
    }

    [Theory]
    [InlineData("America/New_York", 19)]
    [InlineData("Asia/Tokyo", 8)]
    public void Today_is_the_day_of_the_player(string zone, int hour)
    {
        using var played = new PlayedGame(PlayedGame.At(41));
        played.Player.WaitForQuietLevel();
        var clock = played.Game.Host.Clock;
        clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        clock.SetUtcNow(clock.ToUtc(new(2026, 12, 24, hour, 0, 0)));
        MainScreen.Open(Place.Calendar);
        played.Player.Wait(1);
        Assert.NotNull(played.Player.FindText("24 December"));
        Assert.Equal(24 - hour, clock.LeftOfToday.TotalHours, 0.01);
    }

    /// <summary>By a player who overlooks one lure in five, in the worst of eight games.</summary>
    [Fact]
    public void Every_day_can_be_won_with_its_moves_and_in_its_time()
    {
        using var host = GameHost.Start();
        host.Clock.SetUtcNow(new(2027, 1, 1));
        var levels = DailyChallengeService
            .GetMonthData()
            .SelectMany(month => month.DailyChallenges)
            .DistinctBy(level => level.LevelId)
            .ToArray();
        Assert.Equal(93, levels.Length);
        Assert.All(levels, level =>
        {
            var blocks = level.Level.Blocks;
            var play = SearchPlay.Of(blocks);
            var taps = blocks.Length + play.WrongTaps.Max();
            Assert.InRange(taps, blocks.Length, level.Difficulty.MovesFor(blocks.Length));
            // Measured with people: they look at each block that seems free.
            var seconds = 3.5f + taps * (0.75f + 0.265f * (play.Looks - 1));
            Assert.InRange(seconds, 0, 0.8f * level.Difficulty.SecondsFor(blocks.Length));
        });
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
            host.Clock.SetUtcNow(host.Clock.ToUtc(now));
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

    /// <summary>Really played, in the month in which summer time ends; the game runs on through all of its days.</summary>
    [Theory]
    [InlineData("Asia/Tokyo")]
    [InlineData("Pacific/Honolulu")]
    [InlineData("Europe/Berlin")]
    public void A_month_of_won_days_completes_its_trophy(string zone)
    {
        using var played = Open(new(2026, 10, 1, 8, 0, 0));
        var clock = played.Game.Host.Clock;
        clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        for (var day = new DateTime(2026, 10, 1); day.Month == 10; day = day.AddDays(1))
        {
            clock.SetUtcNow(clock.ToUtc(day.AddHours(8)));
            Assert.True(played.Player.Press("Play", 10), $"{day}");
            Assert.True(played.Player.WaitFor(static () => ChallengesService.IsPlaying));
            played.Player.WaitForLevel();
            played.ClearUntil(0);
            Assert.True(played.Player.WaitFor(() => played.Player.FindText("Done!") != null, 20));
            Assert.Equal(day.Day, DailyChallengeService.GetCurrentRewardProgress(2026, 10));
        }
        Assert.Equal(2, DailyChallengeService.GetCurrentRewardStep(2026, 10));
        Assert.Empty(played.Errors);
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
