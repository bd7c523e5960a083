using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Settings;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Features.Challenges.Ending;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Main.Dock;
using Xunit;
using static Tormel.Game.Features.Challenges.Levels.ChallengeState;
using static Tormel.Tests.Challenges.ChallengePlay;

namespace Tormel.Tests.Challenges;

public sealed class ChallengeRulesTests
{
    const int Timed = ChallengeCategory.Timed;

    static GameContext World => PlayedGame.World;

    static int Coins => CurrencyService.GetGoldCurrencyBalance();

    [Fact]
    public void The_last_move_may_clear_the_challenge()
    {
        using var played = Start();
        played.Begin(2);
        played.ClearUntil(1);
        World.ReplaceChallengeRemainingMoves(1);
        PlayedGame.ClickFreeBlock();
        Assert.True(
            played.Player.WaitFor(() => ModalService.Instance.HasPopup<ChallengeCompletePopup>())
        );
        Assert.False(World.isLevelFailed || ModalService.Instance.HasPopup<ChallengeFailPopup>());
        Assert.Equal((Completed, 0), (Get(2).challengeState.Value, Get(2).challengeScore.Value));
    }

    [Fact]
    public void The_last_moment_may_clear_it_too()
    {
        using var played = Start();
        played.Begin(2, Timed);
        played.ClearUntil(1);
        PlayedGame.ClickFreeBlock();
        played.Step();
        World.ReplaceChallengeRemainingTime(0.001f);
        played.Step(20);
        Assert.True(World.isLevelComplete && !World.isLevelFailed);
    }

    [Fact]
    public void Taps_in_vain_cost_two_moves()
    {
        using var played = Start();
        Get(0).ReplaceChallengeMoves(15);
        played.Begin(0);
        Assert.Equal(8, Moves); // It is half as long as its level.

        played.Begin(20);
        var moves = Moves;
        PlayedGame.ClickFreeBlock();
        played.Step(4);
        Assert.Equal(moves - 1, Moves);
        ClickHeldBlock(room: false);
        played.Step(4);
        Assert.Equal(moves - 3, Moves);
        ClickHeldBlock(room: true);
        played.Step(4);
        Assert.Equal(moves - 5, Moves);
        World.ReplaceChallengeRemainingMoves(1);
        ClickHeldBlock(room: false);
        played.Step(4);
        Assert.Equal((0, true), (Moves, World.isLevelFailed));
    }

    [Fact]
    public void The_clock_runs_from_the_first_tap_on_and_stands_still_behind_popups()
    {
        using var played = Start();
        var player = played.Player;
        played.Begin(4, Timed);
        var limit = Time;
        player.Wait(10);
        Assert.Equal(limit, Time);
        ClickHeldBlock();
        player.Wait(1);
        Assert.InRange(Time, limit - 1.1f, limit - 0.9f);

        var menu = World.Open<SettingsScreenView>();
        player.Wait(1);
        var left = Time;
        player.Wait(3);
        menu.isDestroyed = true;
        player.Wait(3);
        Assert.Equal(left, Time);
        PlayedGame.ClickFreeBlock();
        player.Wait(0.5);
        Assert.True(Time < left);
    }

    [Theory]
    [InlineData(12.7f, 11.9f, 12)]
    [InlineData(12.7f, 14.2f, 14)]
    public void The_best_time_stays(float first, float second, int score)
    {
        using var played = Start();
        foreach (var left in new[] { first, second })
        {
            played.Begin(3, Timed);
            played.ClearUntil(1);
            World.ReplaceChallengeRemainingTime(left);
            PlayedGame.ClickFreeBlock();
            played.Step(10);
        }
        Assert.Equal(score, Get(3, Timed).challengeScore.Value);
    }

    [Fact]
    public void A_challenge_is_bought_once_and_only_with_enough_coins()
    {
        using var played = Start();
        Get(4).ReplaceChallengeCosts(250);
        foreach (var (coins, state, left) in new[] { (249, Available, 249), (751, Unlocked, 750) })
        {
            CurrencyService.AddGoldCurrency(coins);
            Get(4).isChallengeUnlock = true;
            played.Step(3);
            Assert.Equal((state, left), (Get(4).challengeState.Value, Coins));
        }
        var spent = Assert.Single(Events("currency_spend"));
        Assert.Equal(
            (250L, 750L, "challenge_4"),
            (spent["amount"], spent["balance"], spent["details"])
        );
        var bought = Assert.Single(Events("challenge_unlock"));
        Assert.Equal((4L, 250L, 750L), (bought["level"], bought["amount"], bought["balance"]));
    }

    [Fact]
    public void A_twin_pays_all_at_its_own_first_win_also_after_a_restart()
    {
        using var played = Start(completed: 5);
        Get(3).ReplaceChallengeReward(45);
        Assert.Equal(45, Win(played, 3, 0));
        played.Restart();
        played.Player.WaitForLevel();
        Get(3, Timed).ReplaceChallengeReward(45);
        Assert.Equal([45, 22], [Win(played, 3, Timed), Win(played, 3, Timed)]);
        Assert.True(SafeJson.Read("Tormel.C.3", out Dictionary<string, object>? saved));
        Assert.Equal(
            ("4", "4", "1"),
            ($"{saved["state"]}", $"{saved["timedState"]}", $"{saved["rewardClaimed"]}")
        );
    }

    /// <summary>The coins of a win, without a multiplier.</summary>
    static int Win(PlayedGame played, int level, int category)
    {
        var before = Coins;
        played.Begin(level, category);
        played.ClearUntil(0);
        Assert.True(
            played.Player.WaitFor(() => ModalService.Instance.HasPopup<ChallengeCompletePopup>())
        );
        Assert.True(played.Player.WaitFor(() => played.Player.GoOn() && LevelService.IsMainTrack));
        played.Player.WaitForLevel();
        return Coins - before;
    }

    [Fact]
    public void Coins_of_a_win_are_never_lost()
    {
        using var played = Start(completed: 5);
        played.Begin(6);
        played.ClearUntil(0);
        played.Player.Wait(1);
        Assert.Equal(0, Coins);
        played.Restart();
        played.Player.WaitForLevel();
        Assert.Equal(Get(6).challengeReward.Value, Coins);
    }

    [Fact]
    public void Twins_open_together_once_enough_challenges_are_completed()
    {
        var store = PlayedGame.At(30);
        using var played = new PlayedGame(store);
        played.Player.WaitForLevel();
        for (var won = 1; won <= 5; won++)
        {
            Get(won - 1).ReplaceChallengeState(Completed);
            played.Step(3);
            var changes = World.CreateCollector(GameMatcher.ChallengeState.Added());
            changes.Activate();
            played.Step(120);
            Assert.Equal(0, changes.Count);
            Assert.All(Enumerable.Range(0, 7), i =>
                Assert.Equal(
                    won == 5 && i < 5 ? Available : Unavailable,
                    Get(i, Timed).challengeState.Value
                )
            );
        }
    }

    [Fact]
    public void Who_goes_home_has_lost_the_challenge()
    {
        using var played = Start(completed: 1);
        foreach (var (level, state) in new[] { (0, Completed), (1, Failed) })
        {
            played.Begin(level);
            DockButtons.Get(ButtonType.Home).Open();
            played.Step(3);
            played.Player.WaitForLevel();
            Assert.True(LevelService.IsMainTrack);
            Assert.Equal(state, Get(level).challengeState.Value);
        }
        Assert.Equal(2, Events("level_end").Count(static told => $"{told["result"]}" == "exit"));
    }
}
