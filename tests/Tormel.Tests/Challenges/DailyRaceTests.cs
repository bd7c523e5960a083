using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Maths;
using Tormel.Game.Base.Notifications;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.Challenges.DailyRace;
using Xunit;

namespace Tormel.Tests.Challenges;

/// <summary>The race of a day from its offer to its coins.</summary>
public class DailyRaceTests
{
    const int OpensAt = 100;

    static GameContext World => PlayedGame.World;

    [Fact]
    public void A_race_is_offered_run_and_paid()
    {
        using var played = Offered();
        Assert.True(played.Player.Press("Easy"));
        played.Player.Wait(1);
        Assert.Equal(DailyRaceStatus.Activated, DailyRaceService.Status);
        Assert.NotNull(played.Player.FindText("1st"));

        RankUp(played);
        Assert.Equal(1, DailyRaceService.Player.dailyRaceMilestone.Value);
        played.Restart();
        played.Player.WaitForLevel();
        Assert.Equal(1, DailyRaceService.Player.dailyRaceMilestone.Value);

        var coins = WalletSaves.Coins.Value;
        RankUp(played);
        World.CreateEntity().isNormalLevelUpPopupClosed = true;
        // The league shows first what the rank has changed there.
        played.Player.WaitFor(() => played.Player.GoOn() && WalletSaves.Coins.Value > coins);
        Assert.Equal(coins + 50, WalletSaves.Coins.Value);

        // No other race today.
        played.Player.Wait(1);
        MainScreen.Open(Place.DailyRace);
        played.Player.Wait(1);
        Assert.NotNull(played.Player.FindText("The race is over"));

        // But tomorrow, also for somebody who hasn't gone on to another level.
        played.Player.GoOn();
        played.Player.Wait(1);
        played.Game.Host.Clock.SetUtcNow(played.Game.Host.Clock.UtcNow.AddDays(1));
        MainScreen.Open(Place.DailyRace);
        Assert.True(SeesOffer(played));
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Whoever_closes_the_game_on_the_result_has_the_coins_at_the_next_start()
    {
        using var played = Offered();
        played.Player.Press("Hard");
        played.Player.Wait(1);
        played.Game.Host.Clock.SetUtcNow(World.dailyRaceStartTime.Value.AddDays(2));
        DailyRaceService.Advance(7);
        DailyRaceService.ShowEndPopup();
        played.Player.Wait(0.5);
        var coins = WalletSaves.Coins.Value;
        played.Crash();
        played.Player.WaitForLevel();

        Assert.Equal(coins + 200, WalletSaves.Coins.Value);
        Assert.NotEqual(DailyRaceStatus.RewardReady, DailyRaceService.Status);
    }

    /// <summary>The computer slept meanwhile.</summary>
    [Fact]
    public void An_offer_that_was_open_overnight_brings_a_race_of_today()
    {
        using var played = Offered();
        played.Game.Host.Clock.SetUtcNow(played.Game.Host.Clock.UtcNow.AddDays(2));
        played.Player.Press("Easy");
        played.Player.Wait(1);
        Assert.Equal(DailyRaceStatus.Activated, DailyRaceService.Status);
        Assert.Equal(0, DailyRaceService.Player.dailyRaceRank.Value);
    }

    [Fact]
    public void The_standings_close_by_themselves_also_when_the_level_begins_anew()
    {
        using var played = Offered();
        played.Player.Press("Hard");
        played.Player.Wait(1);
        World.CreateEntity().isNormalLevelUpPopupClosed = true;
        // The league shows first what the rank has changed there.
        Assert.True(played.Player.WaitFor(() => !played.Player.GoOn() && SeesStandings(played)));
        played.Player.Wait(0.5);
        LevelService.EndAttempt(AttemptEnd.BegunAnew);
        LevelService.StartAgain();
        played.Player.Wait(4);
        Assert.False(SeesStandings(played));
    }

    [Fact]
    public void A_lost_race_ends_without_coins()
    {
        using var played = Offered();
        played.Player.Press("Hard");
        played.Player.Wait(1);
        var coins = WalletSaves.Coins.Value;
        played.Game.Host.Clock.SetUtcNow(World.dailyRaceStartTime.Value.AddDays(2));
        DailyRaceService.UpdateDailyRaceStatus();
        DailyRaceService.ShowEndPopup();
        Assert.True(played.Player.Press("Continue"));
        played.Player.Wait(0.5);
        Assert.Equal(coins, WalletSaves.Coins.Value);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void After_a_no_the_offer_stays_away_for_some_levels()
    {
        using var played = Offered();
        Assert.True(played.Player.Press("Not today"));
        played.Player.Wait(1);
        for (var level = 1; level <= 10; level++)
            Assert.False(SeesOfferAtNextLevel(played));
        // Other offers may come first.
        Assert.True(SeesOfferAtNextLevel(played) || SeesOfferAtNextLevel(played));
    }

    static bool SeesOfferAtNextLevel(PlayedGame played)
    {
        played.Player.WaitForLevel();
        LevelService.StartNextLevel();
        return SeesOffer(played);
    }

    /// <summary>Also when the clock is set back in between, by hours or by a day.</summary>
    [Theory]
    [InlineData("Europe/London")]
    [InlineData("America/New_York")]
    [InlineData("Asia/Tokyo")]
    public void Each_day_has_one_race(string zone)
    {
        using var host = GameHost.Start();
        host.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        var races = 0;
        var evening = host.Clock.ToUtc(new(2026, 3, 27, 20, 0, 0));
        Begin(host, evening);
        foreach (var hour in (int[])[1, 3, 2, 5, 6, 1, 6, -20, 20, 27, 29, 28])
        {
            host.Clock.SetUtcNow(evening.AddHours(hour));
            World.ReplaceDailyRaceInterval(1);
            DailyRaceService.UpdateDailyRaceStatus();
            if (DailyRaceService.Status == DailyRaceStatus.RewardCollected)
                continue;
            if (DailyRaceService.Status == DailyRaceStatus.None)
                Race(host);
            DailyRaceService.Advance(2);
            DailyRaceService.Finish();
            races++;
        }
        Assert.Equal(3, races);
    }

    /// <summary>They noted the race of an evening for the day that it was in UTC.</summary>
    [Theory]
    [InlineData(22, false)]
    [InlineData(24 + 21, true)]
    public void A_race_of_an_earlier_version_was_that_of_the_players_day(int hour, bool canStart)
    {
        var zone = TimeZoneInfo.FindSystemTimeZoneById("America/New_York");
        var day = new DateTime(2030, 1, 1);
        var store = PlayedGame.At(OpensAt);
        var evening = TimeZoneInfo.ConvertTimeToUtc(day.AddHours(20), zone);
        store.SetString("DailyRace.StartTime", $"{evening.Ticks}");
        store.SetInt("DailyRace.Rewarded", (int)DailyRaceStatus.RewardCollected);
        store.SetInt("DailyRace.Interval", 5);
        store.SetInt("DailyRace.Day.2.1.2030", 1);
        var now = TimeZoneInfo.ConvertTimeToUtc(day.AddHours(hour), zone);
        using var played = new PlayedGame(store, startsAt: now, zone: zone);
        played.Player.WaitForLevel();
        Assert.Equal(canStart, DailyRaceService.CanStart);
    }

    /// <param name="speeds">Of the first two rivals, who take a straight way.</param>
    [Theory]
    [InlineData("1.2,x,0,0.8", 5, 4)]
    [InlineData("1", 4, 4)]
    public void Rivals_come_forward_with_the_time(string speeds, int first, int second)
    {
        using var tuning = GameHost.CopyTuning();
        tuning.Tune("daily-race", race =>
        {
            race["DailyRaceNpcSpeed"] = speeds;
            race["DailyRaceMilestoneGoal"] = 10;
        });
        using var host = GameHost.Start(content: tuning.Path);
        Begin(host, new(2026, 7, 17));
        World.RemoveDailyRaceDifficulty();
        host.Clock.SetUtcNow(new(2026, 7, 17, 12, 0, 0));
        for (var id = 1; id < DailyRaceService.RacerCount; id++)
            World.GetEntityWithDailyRacePlayerId(id)!.ReplaceDailyRaceNpcIndex(3);

        DailyRaceService.Advance(5);
        Assert.Equal(first, World.GetEntityWithDailyRacePlayerId(1)!.dailyRaceMilestone.Value);
        Assert.Equal(second, World.GetEntityWithDailyRacePlayerId(2)!.dailyRaceMilestone.Value);
        Assert.Equal(0, DailyRaceService.Player.dailyRaceRank.Value);
    }

    [Theory]
    [InlineData(24, 2, 22)]
    [InlineData(3, 1, -1)]
    [InlineData(2, -1, -1)]
    public void The_player_is_reminded_of_the_race(int hoursLeft, int first, int second)
    {
        using var played = Offered();
        played.Player.Press("Medium");
        played.Player.Wait(1);
        var now = DailyRaceService.End.AddHours(-hoursLeft);
        played.Game.Host.Clock.SetUtcNow(now);
        DailyRaceService.Advance();
        played.Step(2);

        var planned = NotificationService
            .Instance.Pending.Where(note => note.Id is >= 1551 and <= 1554)
            .Select(note => (int)Math.Round((note.DeliveryTime!.Value - now).TotalHours))
            .Order();
        Assert.Equal(new[] { first, second }.Where(hours => hours >= 0), planned);
    }

    /// <summary>Two hours after its beginning, and two before its end.</summary>
    [Theory]
    [InlineData(3, "ln_daily_race_reeng")]
    [InlineData(23, "ln_daily_race_timer")]
    [InlineData(26, null)]
    public void A_reminder_is_given_late_but_never_after_the_race(int hours, string? told)
    {
        foreach (var isClosed in (bool[])[true, false])
        {
            using var played = Offered();
            played.Player.Press("Medium");
            played.Player.Wait(1);
            var later = played.Game.Host.Clock.UtcNow.AddHours(hours);
            if (isClosed)
            {
                played.StartsAt = later;
                played.Restart();
            }
            else
                played.Game.Host.Clock.SetUtcNow(later);
            played.Player.WaitForLevel();
            played.Player.Wait(1);
            NotificationService.Instance.TryGetLastNotificationTrackingId(out var last);
            Assert.StartsWith(told ?? "", last);
            Assert.Equal(told != null, last.Length > 0);
        }
    }

    static void Begin(Host host, DateTime now)
    {
        host.Clock.SetUtcNow(now);
        RandomService.CreateRandomServices(1);
        World.ReplaceDailyRaceStatus(DailyRaceStatus.None);
        World.ReplaceDailyRacePreviousRank(0);
        DailyRaceService.CreateRacers();
        Race(host);
    }

    static void Race(Host host)
    {
        World.ReplaceDailyRaceStartTime(host.Clock.UtcNow);
        DailyRaceService.StartDailyRace(0);
    }

    static PlayedGame Offered()
    {
        var played = new PlayedGame(PlayedGame.At(OpensAt));
        played.Player.WaitForQuietLevel();
        MainScreen.Open(Place.DailyRace);
        Assert.True(SeesOffer(played));
        return played;
    }

    /// <summary>All racers on their way, not the player's place alone.</summary>
    static bool SeesStandings(PlayedGame played)
    {
        var elements = new List<Element>();
        foreach (var root in played.Game.Host.Interface.Roots)
            root.CollectInChildren(elements);
        return elements.Exists(static element => element.Name == "racer");
    }

    static bool SeesOffer(PlayedGame played) =>
        played.Player.WaitFor(
            () => played.Player.FindText("Choose how many ranks to climb.") != null,
            2
        );

    static void RankUp(PlayedGame played)
    {
        World.ReplaceUserLevelBar(World.userLevelBar.Value + 1);
        played.Step(2);
    }
}
