using System.Globalization;
using System.Numerics;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Notifications;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.BattlePass.Popups;
using Tormel.Game.Features.Modes;
using Tormel.Game.Features.Progression.DailyRewards;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Selection;
using Xunit;

namespace Tormel.Tests.Progression;

public sealed class DailyRewardsTests
{
    const string Streak = "Tormel DailyReward.Streak";
    const string Taken = "Tormel DailyReward.StreakBonusClaimed";

    static bool IsOffered(PlayedGame played) =>
        played.Player.WaitForBlocks()
        && played.Player.WaitFor(
            static () => ModalService.Instance.HasPopup<DailyRewardsPopup>(),
            3
        );

    /// <summary>When games begin in tests.</summary>
    static readonly DateTime now = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>A player who was here some days ago.</summary>
    static MemoryStore After(int days, int level = 8, DateTime? today = null)
    {
        var store = PlayedGame.At(level);
        store.SetInt(Taken + 0, 0);
        store.SetString(
            "Corvane.Session.LastSession",
            (today ?? now).AddDays(-days).Ticks.ToString(CultureInfo.InvariantCulture)
        );
        return store;
    }

    [Fact]
    public void The_first_start_of_a_day_pays_once()
    {
        using var played = new PlayedGame(After(days: 2));
        Assert.True(IsOffered(played));
        // By a double click, which leaves the time to see what it was.
        var collect = default(Vector2?);
        Assert.True(
            played.Player.WaitFor(() => (collect = played.Player.FindButton("Collect")) != null)
        );
        played.Player.Tap(collect!.Value);
        played.Player.Tap(collect.Value);
        played.Player.Wait(1);
        Assert.True(ModalService.Instance.HasPopup<DailyRewardsPopup>());
        Assert.Null(played.Player.FindText("Open me!"));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        Assert.Equal(20, CurrencyService.GetGoldCurrencyBalance());
        var note = Assert.Single(NotificationService.Instance.Pending, static n => n.Id == 160);
        Assert.Equal(now.Date.AddHours(24 + 8), note.DeliveryTime!.Value, TimeSpan.FromMinutes(1));

        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.False(IsOffered(played));
        Assert.Equal(20, CurrencyService.GetGoldCurrencyBalance());
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void An_open_day_can_be_pressed_itself()
    {
        using var played = new PlayedGame(After(days: 2));
        Assert.True(IsOffered(played));
        Assert.True(played.Player.Press("Open me!"));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        Assert.Equal(20, CurrencyService.GetGoldCurrencyBalance());
    }

    /// <summary>A season has begun overnight, and the window was away for a moment while the game started.</summary>
    [Fact]
    public void Other_news_waits_for_the_level_after_the_gift()
    {
        var today = new DateTime(2027, 3, 20, 12, 0, 0, DateTimeKind.Utc);
        using var played = new PlayedGame(After(days: 1, level: 40, today), startsAt: today);
        Assert.True(played.Player.WaitForBlocks());
        played.Game.Pause();
        played.Step();
        played.Game.Resume();
        Assert.True(IsOffered(played));
        Assert.True(played.Player.Press("Collect"));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        played.Player.Wait(2);
        Assert.False(ModalService.Instance.HasAnyModalUi);
    }

    [Fact]
    public void Whoever_closes_the_game_on_it_gets_it_once()
    {
        using var played = new PlayedGame(After(days: 2));
        Assert.True(IsOffered(played));
        played.Restart();
        if (IsOffered(played))
            Assert.True(played.Player.Press("Collect"));
        played.Player.Wait(2);
        Assert.Equal(20, CurrencyService.GetGoldCurrencyBalance());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_skin_of_the_seventh_day_is_put_on_before_the_players_eyes(bool hurries)
    {
        var store = After(days: 1);
        store.SetInt(Streak, 6);
        for (var day = 0; day < 6; day++)
            store.SetInt(Taken + day, 1);
        using var played = new PlayedGame(store);
        Assert.True(IsOffered(played));
        var before = Worn;
        Assert.True(played.Player.Press("Collect"));
        if (hurries)
        {
            played.Player.Wait(0.6);
            Assert.True(played.Player.Press("Continue"));
        }
        Assert.True(
            played.Player.WaitFor(
                static () => ModalService.Instance.HasModal<SkinScreenView>(),
                hurries ? 0.3 : 2
            )
        );
        Assert.Equal(before, Worn);
        Assert.True(played.Player.WaitFor(() => Worn != before, 2));
        Assert.True(ModalService.Instance.HasModal<SkinScreenView>());
    }

    [Fact]
    public void Whoever_has_all_skins_is_promised_the_coins_that_the_seventh_day_pays()
    {
        var store = After(days: 1);
        store.SetInt(Streak, 6);
        for (var day = 0; day < 6; day++)
            store.SetInt(Taken + day, 1);
        using var played = new PlayedGame(store);
        Assert.True(played.Player.WaitForBlocks());
        while (MysteryBoxService.NextSkin is { } skin)
            SkinService.Unlock(PlayedGame.World.GetEntityWithSkinId(skin.Id)!);
        Assert.True(IsOffered(played));
        Assert.Null(played.Player.FindText("New skin"));
        Assert.NotNull(played.Player.FindText("+60"));
        Assert.True(played.Player.Press("Collect"));
        Assert.Equal(60, CurrencyService.GetGoldCurrencyBalance());
    }

    static string Worn => PlayedGame.World.GetEntityWithSkinSelected("Blocks")!.skinSelected.Id;

    /// <summary>In the morning of the next day in UTC, on the minute in which the reward was taken.</summary>
    [Theory]
    [InlineData("23:30:20", 9)]
    [InlineData("00:10:00", 32)]
    public void The_next_reward_is_announced_for_the_morning(string taken, int hoursLater)
    {
        using var played = new PlayedGame(PlayedGame.At(8));
        Assert.True(played.Player.WaitForLevel());
        var time = now.Date + TimeSpan.Parse(taken, CultureInfo.InvariantCulture);
        played.Game.Host.Clock.SetUtcNow(time);
        PlayedGame.World.GetEntityWithDailyRewardId(0)!.isDailyRewardCollected = true;
        played.Step();
        var note = Assert.Single(NotificationService.Instance.Pending, static n => n.Id == 160);
        Assert.Equal(time.AddHours(hoursLater), note.DeliveryTime!.Value, TimeSpan.FromSeconds(1));
    }

    [Theory]
    [InlineData(2, 2, 1, 3, true)] // A day that was missed breaks nothing, and what is open stays open.
    [InlineData(0, 3, 3, 3, false)]
    [InlineData(0, 3, 2, 3, true)]
    [InlineData(1, 7, 7, 1, true)] // After the last reward the first one follows.
    [InlineData(1, 7, 6, 8, true)]
    public void Each_day_opens_one_more_reward(
        int daysAway,
        int streak,
        int taken,
        int newStreak,
        bool isOffered
    )
    {
        var store = After(daysAway);
        store.SetInt(Streak, streak);
        for (var day = 0; day < taken; day++)
            store.SetInt(Taken + day, 1);
        using var played = new PlayedGame(store);
        Assert.Equal(isOffered, IsOffered(played));
        Assert.Equal(newStreak, DailyRewardsService.Streak);
    }

    /// <summary>Once a day at about the same time, while it is midnight in Greenwich.</summary>
    [Theory]
    [InlineData("America/New_York", 19)]
    [InlineData("Asia/Tokyo", 9)]
    public void Every_day_of_the_player_brings_one(string zone, int hour)
    {
        using var played = In(zone, hour);
        played.Player.WaitForBlocks();
        for (var day = 1; day <= 4; day++)
        {
            Assert.Equal(day, DailyRewardsService.Streak);
            foreach (var minutes in (int[])[-30 * (day % 2), 40])
            {
                played.StartsAt = At(zone, day, hour).AddMinutes(minutes);
                played.Restart();
                played.Player.WaitForBlocks();
                Assert.Equal(day + 1, DailyRewardsService.Streak);
            }
        }
    }

    /// <summary>They have days in UTC. Whoever had a reward today has no other one, and nobody waits for tomorrow's.</summary>
    [Theory]
    [InlineData("America/New_York", 20, 22, false)]
    [InlineData("America/New_York", 20, 24 + 9, true)]
    [InlineData("America/New_York", 12, 20, false)]
    [InlineData("Asia/Tokyo", 8, 20, false)]
    [InlineData("Asia/Tokyo", 8, 24 + 8, true)]
    public void Saves_of_earlier_versions_lose_no_day_and_have_none_twice(
        string zone,
        int lastVisit,
        int now,
        bool isOffered
    )
    {
        var last = At(zone, 0, lastVisit);
        var store = After(days: 0, today: last);
        store.SetInt(Streak, 1);
        store.SetInt(Taken + 0, 1);
        store.SetString(
            "Tormel DailyReward.LastDay",
            last.Date.Ticks.ToString(CultureInfo.InvariantCulture)
        );
        using var played = new PlayedGame(store, startsAt: At(zone, 0, now), zone: Zone(zone));
        Assert.Equal(isOffered, IsOffered(played));
    }

    /// <summary>The game stays open over night.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_next_day_is_there_at_midnight_and_interrupts_nobody(bool isPlaying)
    {
        const string zone = "America/New_York";
        using var played = In(zone, hour: 18);
        Assert.True(IsOffered(played));
        Assert.True(played.Player.Press("Collect"));
        played.Player.WaitForLevel();
        var clock = played.Game.Host.Clock;
        clock.SetUtcNow(clock.NextDay.AddSeconds(-1));
        Assert.Equal(1, DailyRewardsService.Streak);
        played.Player.Wait(3);
        Assert.Equal(2, DailyRewardsService.Streak);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        if (isPlaying)
            LevelService.StartNextLevel();
        else
            clock.SetUtcNow(At(zone, 1, 9));
        Assert.True(played.Player.Press("Collect", 10));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        Assert.Equal(45, CurrencyService.GetGoldCurrencyBalance());
        // The popup stays open for a week: nobody was there to take more.
        clock.SetUtcNow(At(zone, 2, 9));
        Assert.True(IsOffered(played));
        clock.SetUtcNow(At(zone, 9, 9));
        played.Player.Wait(1);
        Assert.Equal(3, DailyRewardsService.Streak);
        // Today's follows at once, for a note says that it is here.
        Assert.True(played.Player.Press("Collect"));
        Assert.True(played.Player.WaitFor(() => played.Player.FindText("Open me!") != null, 5));
        Assert.Equal(4, DailyRewardsService.Streak);
    }

    [Fact]
    public void A_traveller_is_told_of_it_only_when_it_is_there()
    {
        using var played = In("Asia/Tokyo", hour: 9);
        Assert.True(IsOffered(played));
        Assert.True(played.Player.Press("Collect"));
        played.Player.Wait(3);
        played.Game.Pause();
        played.Step();
        var clock = played.Game.Host.Clock;
        // It is morning again in Tokyo, and still the day before here.
        clock.Zone = Zone("America/Los_Angeles");
        clock.SetUtcNow(At("Asia/Tokyo", 1, 11));
        played.Game.Resume();
        Assert.False(IsOffered(played));
        var note = Assert.Single(NotificationService.Instance.Pending, static n => n.Id == 160);
        Assert.Equal(new(2030, 1, 2, 8, 0, 0), clock.ToLocal(note.DeliveryTime!.Value), Hour);
    }

    static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    static TimeZoneInfo Zone(string name) => TimeZoneInfo.FindSystemTimeZoneById(name);

    /// <summary>An hour there, some days after the first of January.</summary>
    static DateTime At(string zone, int day, int hour) =>
        TimeZoneInfo.ConvertTimeToUtc(
            new DateTime(2030, 1, 1).AddDays(day).AddHours(hour),
            Zone(zone)
        );

    /// <summary>A player who comes there for the first time on the first of January.</summary>
    static PlayedGame In(string zone, int hour) =>
        new(After(days: 2), startsAt: At(zone, 0, hour), zone: Zone(zone));

    [Fact]
    public void Who_comes_back_after_a_night_finds_the_gift_that_was_announced()
    {
        using var played = new PlayedGame(After(days: 1));
        Assert.True(IsOffered(played));
        Assert.True(played.Player.Press("Collect"));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        for (var day = 1; day < 3; day++)
        {
            played.Game.Pause();
            played.Step();
            played.Game.Host.Clock.SetUtcNow(now.AddDays(day));
            played.Game.Resume();
            Assert.True(IsOffered(played));
            Assert.Equal(1 + day, DailyRewardsService.Streak);
            if (day == 1)
                Assert.True(played.Player.Press("Collect"));
            played.Player.Wait(2);
        }
        // Not taken before the power goes: it still waits, and no day counts twice.
        played.Crash();
        Assert.True(IsOffered(played));
        Assert.Equal(3, DailyRewardsService.Streak);
    }

    /// <summary>The game was left open over night, after a level or in a mode, and a new season has waited longer.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_reads_of_the_gift_outside_the_main_track_finds_it_back_there(bool inMode)
    {
        var today = new DateTime(2027, 3, 20, 12, 0, 0, DateTimeKind.Utc);
        var store = After(days: 1, level: 45, today);
        using var played = new PlayedGame(store, startsAt: today);
        Assert.True(IsOffered(played));
        Assert.True(played.Player.Press("Collect"));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        store.SetInt("Tormel.Openers.Waited.25", 9);
        if (inMode)
        {
            ModeStarts.All["pairs"]();
            Assert.True(played.Player.WaitFor(static () => !LevelService.IsMainTrack));
        }
        else
            WinLevel();
        played.Game.Host.Clock.SetUtcNow(today.Date.AddDays(1).AddHours(9));
        played.Player.Wait(1);
        if (inMode)
            WinLevel();
        Assert.True(played.Player.Press("Continue") || played.Player.Press("Collect"));
        Assert.True(IsOffered(played));
        // Who plays one level a day would never meet the season else.
        Assert.True(played.Player.Press("Collect"));
        Assert.True(
            played.Player.WaitFor(
                static () => ModalService.Instance.HasPopup<BattlePassIntroPopup>(),
                5
            )
        );

        void WinLevel()
        {
            LevelService.Win();
            Assert.True(played.Player.WaitFor(static () => ModalService.Instance.HasAnyModalUi));
        }
    }

    [Fact]
    public void Whoever_leaves_the_window_before_collecting_isnt_offered_the_same_day_again()
    {
        using var played = new PlayedGame(After(days: 1));
        Assert.True(IsOffered(played));
        played.Game.Pause();
        played.Step();
        played.Game.Resume();
        Assert.True(played.Player.Press("Collect"));
        Assert.True(played.Player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi));
        Assert.False(IsOffered(played));
    }

    /// <summary>Somebody's clock showed another year for a day.</summary>
    [Fact]
    public void A_clock_that_was_wrong_once_keeps_no_reward_back()
    {
        using var played = new PlayedGame(PlayedGame.At(8), startsAt: now.AddYears(3));
        Assert.True(played.Player.WaitForLevel());
        var streak = DailyRewardsService.Streak;
        for (var day = 0; day < 3; day++)
        {
            played.StartsAt = now.AddDays(day);
            played.Restart();
            Assert.True(played.Player.WaitForLevel());
        }
        Assert.Equal(streak + 2, DailyRewardsService.Streak);
    }

    [Fact]
    public void Who_has_gone_back_to_the_first_levels_is_no_beginner()
    {
        var store = After(days: 2, level: 20);
        store.SetInt("Tormel.CompletedLevels", 1);
        using var played = new PlayedGame(store);
        Assert.True(IsOffered(played));
    }

    [Fact]
    public void A_beginner_is_left_in_peace()
    {
        using var played = new PlayedGame(After(days: 2, level: 2));
        Assert.False(IsOffered(played));
        Assert.Equal(1, DailyRewardsService.Streak);
    }
}
