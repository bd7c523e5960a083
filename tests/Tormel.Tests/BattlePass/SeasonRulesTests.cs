using System.Globalization;
using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Game;
using Tormel.Game.Base.Scopes;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Features.BattlePass.Popups;
using Tormel.Game.Features.BattlePass.Rewards;
using Tormel.Game.Features.BattlePass.Season;
using Tormel.Game.Features.BattlePass.Tokens;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Saving;
using Xunit;
using static Tormel.Tests.BattlePass.PlayedSeason;

namespace Tormel.Tests.BattlePass;

public sealed class SeasonRulesTests
{
    const string ThreeLevels = """
        "Levels": [
          { "LevelUpCost": 10, "Free": { "Kind": "CoinsReward", "Amount": 250 }, "Premium": { "Kind": "CoinsReward", "Amount": 10 } },
          { "LevelUpCost": 20, "Free": { "Kind": "CoinsReward", "Amount": 20 }, "Premium": { "Kind": "CoinsReward", "Amount": 30 } },
          { "LevelUpCost": 30, "Free": { "Kind": "CoinsReward", "Amount": 40 }, "Premium": { "Kind": "CoinsReward", "Amount": 50 } }
        ]
        """;

    const string NoOtherCoins = """
        , "ReceiveTokensFromDailyReward": false, "SpawnTokenBlocks": false
        """;

    sealed class Steps : IAnyBattlePassTokensAwardedListener
    {
        public List<BattlePassTokenAwardLevelStep> All { get; } = [];

        public void OnAnyBattlePassTokensAwarded(
            BattlePassEntity entity,
            List<BattlePassTokenAwardLevelStep> awardLevelSteps,
            int totalTokenCount
        ) => All.AddRange(awardLevelSteps);
    }

    /// <summary>A player who has everything that coins buy still finds new skins in each of them.</summary>
    [Fact]
    public void Each_season_gives_the_skins_that_are_its_own()
    {
        using var host = GameHost.Start();
        var skins = Configs.TormelSkins.GetSkins();
        var seasons = Seasons.All.Where(static season => season.HasLimitedDateRange).ToArray();
        Assert.NotEmpty(seasons);
        foreach (var season in seasons)
        {
            var way = season.Look.SkinUnlockType;
            var own = skins.FindAll(skin => skin.UnlockType == way);
            Assert.Equal(
                own.Select(static skin => skin.Id).Order(),
                season
                    .Levels.SelectMany(static level => new[] { level.Free, level.Premium })
                    .OfType<SkinReward>()
                    .Select(static reward => reward.Skin)
                    .Order()
            );
            Assert.Equal(4, own.Select(static skin => skin.Type).Distinct().Count());
            Assert.All(Configs.TormelSkins.SkinPages, page => Assert.Contains(way, page.Skins));
        }
        Assert.Distinct(seasons.Select(static season => season.Look.SkinUnlockType));
    }

    /// <summary>It is on for a few weeks of the year: until then nobody would see that something is missing.</summary>
    [Fact]
    public void What_a_season_wears_and_says_is_there()
    {
        using var host = GameHost.Start();
        foreach (var season in Seasons.All)
        {
            var look = season.Look;
            string[] pictures =
            [
                $"icons/{look.Icon}.svg",
                $"icons/{look.Sticker}.svg",
                $"models/toys/{look.Token}.json",
                $"models/toys/{look.Mascot}.json",
            ];
            Assert.All(pictures, picture => Assert.True(host.Content.Exists(picture)));
            var notes = season.NotificationsList.Select(note =>
                $"{look.Notes}.Notifications.{note.TrackingId}Notification"
            );
            string[] texts =
            [
                look.Title,
                .. notes.SelectMany(static note => new[] { $"{note}Head", $"{note}Body" }),
            ];
            // One that is missing reads as its key.
            Assert.All(texts, static text => Assert.NotEqual(text, Localization.Current[text]));
        }
    }

    [Fact]
    public void The_next_skin_costs_the_same_on_the_day_after_a_season_gave_one()
    {
        using var season = new PlayedSeason(
            """
            "Levels": [{ "LevelUpCost": 1, "Free": { "Kind": "SkinReward", "Skin": "Smoke" } }]
            """
        );
        season.GiveTokens(1);
        Take(0);
        season.Game.Step(2);
        var price = PriceOfNext();
        season.ReopenAt(Host.Current.Clock.UtcNow.AddDays(1));
        Assert.Equal(price, PriceOfNext());

        static int PriceOfNext() =>
            PlayedGame.World.GetEntityWithSkinCost(SkinType.Trails)!.skinCost.Value;
    }

    [Fact]
    public void A_prize_that_has_become_another_skin_can_be_taken_again()
    {
        using var season = new PlayedSeason(
            """
            "Levels": [
              { "LevelUpCost": 1, "Free": { "Kind": "SkinReward", "Skin": "Pumpkin" } },
              { "LevelUpCost": 1, "Free": { "Kind": "SkinReward", "Skin": "BigHeart" } }
            ]
            """
        );
        season.GiveTokens(2);
        Take(0);
        Take(1);
        season.Game.Step(2);
        // As if another skin had stood there.
        SkinSaves.Unlocked.Change([("BigHeart", false)]);
        season.Game.Step(2);
        season.Game.Crash();
        season.WaitForStart();
        Assert.Equal(
            [RewardState.Claimed, RewardState.Claimable],
            new[] { 0, 1 }.Select(static level =>
                Reward(level, BattlePassTrackType.Free).battlePassRewardState.Value
            )
        );
        Take(1);
        Assert.True(PlayedGame.World.GetEntityWithSkinId("BigHeart")!.isSkinUnlocked);
    }

    static void Take(int level) =>
        Assert.True(
            BattlePassService.ClaimReward(
                new(Reward(level, BattlePassTrackType.Free), default, CanOpenPopup: false)
            )
        );

    [Theory]
    [InlineData(30, false)]
    [InlineData(10, true)]
    public void Tokens_fill_one_level_after_the_other(int tokens, bool isBoosted)
    {
        using var season = new PlayedSeason(
            ThreeLevels + """, "TokensBoosterMultiplier": 3""",
            prepare: static store => store.SetInt("Test2030_TokenAmount", 5)
        );
        var steps = new Steps();
        using var listening =
            Tormel.Game.Base.Scopes.ListeningExtensions.Listen<IAnyBattlePassTokensAwardedListener>(
                Host.Current.Scope,
                steps
            );
        if (isBoosted)
            BattlePassService.GiveBooster(Pass);
        season.GiveTokens(tokens);
        Assert.Equal([new(5, 10, 0, 3, 1), new(0, 20, 1, 3, 2), new(0, 5, 2, 3, 2)], steps.All);
        Assert.Equal((2, 5), (Pass.battlePassLevel.Value, Pass.battlePassTokenAmount.Value));
        Assert.Equal(4, Passes.GetAvailableRewards(Id).Count());
        Assert.Equal(30L, Logged("currency_receive", "amount").Last());
        // Both rewards of the first level when the season begins, then those of both levels that were reached.
        Assert.Equal([1L, 1L, 1L, 1L, 2L, 2L], Logged("reward_stage", "milestone_index"));
        var store = Host.Current.Store;
        Assert.Equal(2, store.GetInt("BattlePass.Test2030.Level", 0));
        Assert.Equal(5, store.GetInt("Test2030_TokenAmount", 0));
    }

    [Fact]
    public void Some_ranks_bring_the_booster_once()
    {
        using var season = new PlayedSeason(
            """ "RankUpTokenMultiplierInterval": 5, "TokensBoosterDurationSeconds": 60 """
        );
        Reach(4);
        Assert.False(Pass.hasBattlePassTokensBooster);
        Reach(5);
        Assert.True(Pass.hasBattlePassTokensBooster);
        season.ReopenAt(Host.Current.Clock.UtcNow.AddMinutes(2));
        Assert.False(Pass.hasBattlePassTokensBooster);
        // One long level can bring two ranks.
        Reach(9);
        Reach(11);
        Assert.True(Pass.hasBattlePassTokensBooster);

        void Reach(int rank)
        {
            PlayedGame.World.ReplaceUserLevelBar(rank);
            season.Game.Step(2);
        }
    }

    [Theory]
    [InlineData(600, true)]
    [InlineData(901, false)]
    public void Who_has_not_come_to_the_end_gets_a_last_chance(int late, bool isOn)
    {
        using var season = new PlayedSeason(
            ThreeLevels
                + """, "ActiveUntilEndDate": false, "DurationSeconds": 3600, "LastChanceDurationSeconds": 900"""
        );
        season.GiveTokens(10);
        var end = DateTime.UnixEpoch.AddSeconds(Pass.battlePassPlayerEndDate.Value);
        season.ReopenAt(end.AddSeconds(late));
        Assert.Equal((isOn, isOn), (Pass.isBattlePassActive, Pass.isBattlePassLastChance));
        if (isOn)
            Assert.InRange(Pass.battlePassCountdown.Value, 290, 300);
        else
            Assert.Equal("incomplete", Logged("battle_pass_main", "event_status").Last());
        // It comes once: neither another level nor a clock that is set back begin it again.
        season.ReopenAt(end.AddSeconds(901));
        PlayedGame.World.ReplaceCompletedLevels(45);
        season.Game.Step(3);
        Assert.False(Pass.isBattlePassActive);
    }

    [Theory]
    [InlineData("04/01/2024", "04/10/2024", -0.5, true)]
    [InlineData("04/01/2024", "04/10/2024", 0.5, false)]
    [InlineData("04/01/2024", "04/10/2024", -9 * 86400 - 1, false)]
    [InlineData("04/01", "04/10", -0.5, true)]
    [InlineData("4/1/2024", "04/10/2024", -0.5, false)]
    [InlineData("04/11/2024", "04/10/2024", -0.5, false)]
    public void A_season_begins_between_its_days(string start, string end, double late, bool begins)
    {
        var zone = TimeZoneInfo.FindSystemTimeZoneById("America/New_York");
        var lastMoment = TimeZoneInfo.ConvertTimeToUtc(new(2024, 4, 10), zone);
        using var season = new PlayedSeason(
            $"""
            "StartDate": "{start}", "EndDate": "{end}", "ActiveUntilEndDate": false, "StartOnCompletedLevels": false
            """,
            lastMoment.AddDays(-5)
        );
        var pass = Passes.GetBattlePassById("Test2024")!;
        Host.Current.Clock.Zone = zone;
        Host.Current.Clock.SetUtcNow(lastMoment.AddSeconds(late));
        pass.isTryStartBattlePass = true;
        season.Game.Step();
        Assert.Equal(begins, pass.isBattlePassActive);
        Assert.Equal(
            start == "4/1/2024",
            season.Game.Log.Contains("Unable to parse BattlePass start date4/1/2024")
        );
    }

    [Fact]
    public void A_reward_is_paid_once()
    {
        using var season = new PlayedSeason(ThreeLevels);
        season.GiveTokens(10);
        var player = season.Game.Player;
        player.WaitForQuietLevel();
        BattlePassService.ShowMainScreen(Pass, "open_button");
        var coins = CurrencyService.GetGoldCurrencyBalance();
        Assert.True(player.Press("250"));
        Assert.True(player.Press("250"));
        Assert.NotNull(player.FindText("This one is already yours"));
        Assert.Equal(coins + 250, CurrencyService.GetGoldCurrencyBalance());
        Assert.Equal(["Coins_250"], Logged("reward_claim", "reward_name"));
        Assert.Equal([1L], Logged("reward_claim", "milestone_index"));
        Assert.Equal(2, Host.Current.Store.GetInt("BattlePass.Test2030.0.Reward.0.State", 0));
        season.Game.Crash();
        season.WaitForStart();
        Assert.Equal(
            RewardState.Claimed,
            Reward(0, BattlePassTrackType.Free).battlePassRewardState.Value
        );
        Assert.Equal(coins + 250, CurrencyService.GetGoldCurrencyBalance());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_break_wins_what_is_extra(bool isOwned)
    {
        using var season = new PlayedSeason(
            """
            "Levels": [
              { "LevelUpCost": 1 }, { "LevelUpCost": 1 }, { "LevelUpCost": 1 }, { "LevelUpCost": 1 },
              { "LevelUpCost": 1, "Premium": { "Kind": "SkinReward", "Skin": "Pumpkin" } }
            ]
            """
        );
        var skin = PlayedGame.World.GetEntityWithSkinId("Pumpkin")!;
        if (isOwned)
            SkinService.Unlock(skin);
        season.GiveTokens(5);
        var player = season.Game.Player;
        player.WaitForQuietLevel();
        var coins = CurrencyService.GetGoldCurrencyBalance();
        var text = isOwned ? "100" : "Block skin";
        BattlePassService.ShowMainScreen(Pass, "open_button");
        Assert.True(player.Press(text));
        player.Wait(1);
        Host.Current.Keyboard.Press(Key.Escape);
        Host.Current.Keyboard.Release(Key.Escape);
        player.Wait(1);
        var reward = Reward(4, BattlePassTrackType.Premium);
        Assert.Equal(RewardState.Claimable, reward.battlePassRewardState.Value);
        Assert.True(player.Press(text));
        Assert.True(
            player.WaitFor(static () => ModalService.Instance.HasPopup<MysteryBoxPopupView>(), 10)
        );
        Assert.True(skin.isSkinUnlocked);
        Assert.Equal(RewardState.Claimed, reward.battlePassRewardState.Value);
        Assert.Equal(coins + (isOwned ? 100 : 0), CurrencyService.GetGoldCurrencyBalance());
        Assert.Equal(
            isOwned,
            Logged("currency_receive", "details").Contains("skin_fallback_currency")
        );
        if (!isOwned)
            Assert.Equal(SkinUnlockType.Progressive, skin.skinUnlockType.Value);
        // Also later it shows what the player has got.
        season.ReopenAt(Host.Current.Clock.UtcNow);
        var face = BattlePassService.FaceOf(Reward(4, BattlePassTrackType.Premium));
        Assert.Equal(isOwned, face == RewardFace.Coins(100));
    }

    [Fact]
    public void A_season_is_introduced_some_levels_later()
    {
        using var season = new PlayedSeason(
            """
            "BattlePassStartLevel": 10, "BattlePassIntroPopupShowLevelOffset": 2
            """,
            isIntroduced: false
        );
        Assert.Equal(43, Pass.battlePassIntroPopupShowLevel.Value);
        var player = season.Game.Player;
        for (var level = 41; level < 43; level++)
        {
            player.WaitForQuietLevel();
            Assert.False(Pass.isBattlePassScreenSeen);
            LevelService.StartNextLevel();
            season.Game.Step(3);
        }
        Assert.True(
            player.WaitFor(static () => ModalService.Instance.HasPopup<BattlePassIntroPopup>(), 30)
        );
        Assert.True(player.Press("Let’s go"));
        Assert.True(player.WaitFor(static () => BattlePassService.IsMainScreenOpen));
        ModalService.Instance.CloseAllScreens();
        player.WaitFor(static () => !ModalService.Instance.HasAnyModalUi);
        MainScreen.Open(Place.Season);
        player.Wait(1);
        Assert.True(BattlePassService.IsMainScreenOpen);
        Assert.Equal(
            ["intro_popup", "open_button"],
            Logged("screen_view", "details")
                .Where(static place => place is "intro_popup" or "open_button")
        );
    }

    [Fact]
    public void Players_who_share_a_timer_come_into_its_present_round()
    {
        using var season = new PlayedSeason(
            """
            "HasLimitedDateRange": false, "ActiveUntilEndDate": false, "DurationSeconds": 3600,
            "StartOnCompletedLevels": false
            """
        );
        var pass = Assert.Single(Passes.GetAllBattlePasses());
        pass.AddBattlePassUniversalTimerEpoch(Host.Current.Clock.UtcNow.AddSeconds(-10.5 * 3600));
        pass.isTryStartBattlePass = true;
        season.Game.Step();
        Assert.InRange(pass.battlePassCountdown.Value, 1790, 1800);
    }

    [Fact]
    public void A_clock_that_ran_ahead_keeps_no_other_season_away()
    {
        using var season = new PlayedSeason(ThreeLevels);
        season.GiveTokens(10);
        season.ReopenAt(new(2027, 1, 10, 0, 0, 0, DateTimeKind.Utc));
        Assert.Equal("Test2027", BattlePassService.Current!.battlePassId.Value);
        season.ReopenAt(new(2030, 1, 8, 0, 0, 0, DateTimeKind.Utc));
        Assert.Equal(Id, BattlePassService.Current!.battlePassId.Value);
        Assert.Equal(1, Pass.battlePassLevel.Value);
    }

    /// <summary>Another one may have begun by then, and is put off.</summary>
    [Theory]
    [InlineData("2030-02-20")]
    [InlineData("2031-01-12")]
    public void A_clock_that_was_ahead_once_ends_no_season(string ahead)
    {
        using var season = new PlayedSeason(ThreeLevels + NoOtherCoins);
        season.GiveTokens(10);
        var now = Host.Current.Clock.UtcNow;
        season.ReopenAt(
            DateTime.SpecifyKind(
                DateTime.Parse(ahead, CultureInfo.InvariantCulture),
                DateTimeKind.Utc
            )
        );
        Assert.NotEqual(Id, BattlePassService.Current?.battlePassId.Value);
        season.ReopenAt(now.AddHours(1));
        Assert.Equal(Id, BattlePassService.Current?.battlePassId.Value);
        Assert.InRange(Pass.battlePassCountdown.Value, 13 * 86400, 15 * 86400);
        Assert.False(SeasonEnd.IsUntold);
        // Nobody has seen it end, so everything is still there.
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
        season.GiveTokens(20);
        Assert.Equal(
            [0, 1],
            Passes
                .GetAvailableRewards(Id)
                .Where(static reward => reward.battlePassType.Value == BattlePassTrackType.Free)
                .Select(static reward => reward.battlePassRewardLevel.Value)
                .Order()
        );
    }

    [Theory]
    [InlineData(0, "Keep collecting", "250")]
    [InlineData(10, "Get them all", "250")]
    public void The_last_chance_promises_what_can_be_had(int tokens, string answer, string prize)
    {
        using var season = new PlayedSeason(
            ThreeLevels
                + """, "ActiveUntilEndDate": false, "DurationSeconds": 3600, "LastChanceDurationSeconds": 900"""
        );
        season.GiveTokens(tokens);
        season.ReopenAt(
            DateTime.UnixEpoch.AddSeconds(Pass.battlePassPlayerEndDate.Value).AddSeconds(60)
        );
        season.Game.Player.WaitForQuietLevel();
        PlayedGame.World.Open<LastChancePopup>().AddBattlePassBridge(Pass);
        var player = season.Game.Player;
        Assert.True(player.WaitFor(() => player.FindButton(answer) != null));
        Assert.NotNull(player.FindText(prize));
        Assert.Null(player.FindText("20"));
    }

    /// <summary>Also where the power goes, the game is closed, the player travels or sets the clock back.</summary>
    [Fact]
    public void Each_prize_is_paid_once_whatever_happens()
    {
        using var season = new PlayedSeason(ThreeLevels + NoOtherCoins);
        season.GiveTokens(60);
        var chance = new Random(5);
        for (var tries = 0; !Pass.areBattlePassAllRewardsClaimed; tries++)
        {
            Assert.True(tries < 200);
            foreach (var reward in Passes.GetAvailableRewards(Id).Take(1).ToArray())
                BattlePassService.ClaimReward(new(reward, default, CanOpenPopup: false));
            season.Game.Step(chance.Next(3));
            season.Game.StartsAt = new(2030, 1, chance.Next(6, 20), 0, 0, 0, DateTimeKind.Utc);
            season.Game.Zone = TimeZoneInfo.CreateCustomTimeZone(
                "there",
                TimeSpan.FromHours(chance.Next(-11, 13)),
                "",
                ""
            );
            if (chance.Next(2) == 0)
                season.Game.Crash();
            else
                season.Game.Restart();
            season.WaitForStart();
        }
        Assert.Equal(250 + 10 + 20 + 30 + 40 + 50, CurrencyService.GetGoldCurrencyBalance());
    }

    [Fact]
    public void A_second_season_that_ends_untold_takes_nothing_from_the_first()
    {
        using var season = new PlayedSeason(ThreeLevels + NoOtherCoins);
        season.GiveTokens(30);
        SeasonEnd.Note(Pass);
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
        SeasonEnd.Note(Pass);
        Assert.Equal(250 + 20, CurrencyService.GetGoldCurrencyBalance());
    }

    [Theory]
    [InlineData("""{"Season":"Carnival2029"}""")]
    [InlineData("{}")]
    public void A_season_that_the_game_has_no_more_is_forgotten_quietly(string untold)
    {
        using var season = new PlayedSeason(prepare: store =>
            store.SetString("BattlePass.Untold", untold)
        );
        Assert.False(SeasonEnd.IsUntold);
    }

    [Fact]
    public void Who_never_looks_at_a_season_gets_what_was_reached_for_free()
    {
        using var season = new PlayedSeason(ThreeLevels + NoOtherCoins, isIntroduced: false);
        season.GiveTokens(30);
        season.ReopenAt(new(2031, 3, 1, 0, 0, 0, DateTimeKind.Utc));
        // Who closes the game before the next level begins is told another time.
        season.ReopenAt(new(2031, 3, 1, 1, 0, 0, DateTimeKind.Utc));
        // The first levels may begin with other news.
        var player = season.Game.Player;
        for (var level = 0; level < 3 && !HasPopup(); level++)
        {
            LevelService.StartNextLevel();
            player.WaitFor(() => HasPopup() || (player.GoOn() && false));
        }
        Assert.True(HasPopup());
        Assert.NotNull(player.FindText("250"));
        var coins = CurrencyService.GetGoldCurrencyBalance();
        Assert.True(player.Press("Collect"));
        Assert.Equal(coins + 250 + 20, CurrencyService.GetGoldCurrencyBalance());
        season.ReopenAt(new(2031, 3, 2, 0, 0, 0, DateTimeKind.Utc));
        Assert.Equal(coins + 250 + 20, CurrencyService.GetGoldCurrencyBalance());
        Assert.False(SeasonEnd.IsUntold);
        Assert.Null(BattlePassService.Current);
        // The next one is new.
        season.ReopenAt(new(2032, 1, 6, 0, 0, 0, DateTimeKind.Utc));
        Assert.Equal("Test2032", BattlePassService.Current!.battlePassId.Value);
        Assert.Equal(0, BattlePassService.Current!.battlePassLevel.Value);

        static bool HasPopup() => ModalService.Instance.HasPopup<SeasonOverPopup>();
    }
}
