using Tormel.Engine.Storage;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Challenges.Ending;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.Progression.Goals;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Progress;
using Tormel.Scenes;
using Tormel.Tests.Challenges;
using Xunit;

namespace Tormel.Tests.Progression;

public sealed class GoalsTests
{
    static void Save(MemoryStore store, GoalType type, int start, int end, int now)
    {
        var field = GoalKind.Of(type).Field;
        store.SetInt("Game.Goals.0.Type", (int)type);
        store.SetString("Game.Goals.0.Start", $"{{\"{field}\":{start}}}");
        store.SetString("Game.Goals.0.End", $"{{\"{field}\":{end}}}");
        store.SetString("Game.Goals.0.State", $"{{\"{field}\":{now}}}");
    }

    static GoalState Now => (GoalState)GoalsService.Get(0)!.currentGoalState.Value;

    [Fact]
    public void Three_different_goals_open_with_the_ninth_level()
    {
        using (var early = SmallLevel.At(7))
            Assert.False(GoalsService.IsUnlocked);
        using var played = SmallLevel.At(8);
        Assert.True(GoalsService.IsUnlocked);
        var types = Enumerable
            .Range(0, 3)
            .Select(static i => GoalsService.Get(i)!.goalType.Value)
            .ToArray();
        Assert.Equal(3, types.Distinct().Count());
        var text = GoalsService.Describe(GoalsService.Get(1)!);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(text, GoalsService.Describe(GoalsService.Get(1)!));
    }

    /// <summary>Each skin that is won makes the next such goal longer.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void No_goal_asks_for_more_skins_than_are_left(int reached, bool isPossible)
    {
        using var played = SmallLevel.At(30);
        GoalsSaves.Completed[$"{GoalType.UnlockSkins}"] = reached;
        Assert.True(GoalKind.Of(GoalType.UnlockSkins).IsPossible);
        var left = SkinService.GetLockedSkins(SkinUnlockType.Money)[0];
        foreach (var skin in SkinService.GetLockedSkins(skin => skin.skinId.Value != left.Id))
            SkinService.Unlock(PlayedGame.World.GetEntityWithSkinId(skin.Id)!);
        Assert.Equal(isPossible, GoalKind.Of(GoalType.UnlockSkins).IsPossible);
    }

    [Fact]
    public void A_goal_pays_in_the_win_popup_and_the_next_one_asks_for_something_else()
    {
        using var played = SmallLevel.At(30, static store =>
            Save(store, GoalType.RemoveBlocks, 0, 50, 47)
        );
        var coins = GoalsService.Get(0)!.goalCurrencyReward.Value;
        Assert.Equal(10, coins);
        played.Clear<SkinTrackPopup>();
        Assert.NotNull(played.Player.FindText("Clear 50 blocks"));
        played.Player.Wait(3);
        Assert.Equal(coins, CurrencyService.GetGoldCurrencyBalance());
        Assert.NotEqual(GoalType.RemoveBlocks, GoalsService.Get(0)!.goalType.Value);
        Assert.Equal(1, GoalsSaves.Completed["RemoveBlocks"]);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void Who_goes_back_to_an_old_level_comes_no_nearer_to_a_later_one()
    {
        using var played = SmallLevel.At(12, static store =>
            Save(store, GoalType.LevelProgress, 29, 34, 29)
        );
        played.Clear<SkinTrackPopup>();
        Assert.NotNull(played.Player.FindText("Reach level 36"));
        played.Player.Wait(3);
        Assert.Equal(GoalType.LevelProgress, GoalsService.Get(0)!.goalType.Value);
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
    }

    /// <summary>From the step on in which a goal counts as reached, its coins are safe.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(90)]
    [InlineData(110)]
    [InlineData(200)]
    public void Whatever_ends_the_game_a_goal_pays_once(int steps)
    {
        using var played = SmallLevel.At(30, static store =>
            Save(store, GoalType.RemoveBlocks, 0, 50, 47)
        );
        played.Clear<SkinTrackPopup>();
        played.Step(steps);
        played.Crash();
        Assert.True(played.Player.WaitForLevel());
        if (GoalsSaves.Completed["RemoveBlocks"] == 0)
        {
            GoalsService.ApplyProgress(GoalsService.Get(0)!);
            played.Restart();
            Assert.True(played.Player.WaitForLevel());
        }
        Assert.Equal(1, GoalsSaves.Completed["RemoveBlocks"]);
        Assert.Equal(10, CurrencyService.GetGoldCurrencyBalance());
    }

    /// <param name="room">Cells between the two blocks.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Every_bump_counts_whether_the_block_slides_first_or_not(int room)
    {
        BlockData[] blocks =
        [
            new(default, BlockType.Fwd1X1),
            new(new(0, 0, 1 + room), BlockType.Fwd1X1, new(0, 1, 0)),
        ];
        using var played = SmallLevel.Of(30, blocks, static store =>
            Save(store, GoalType.ClashBlocks, 0, 10, 0)
        );
        BlockService.FindInPlay(default)!.isClickedBlock = true;
        played.Step(30);
        Assert.Equal(1, Now.Count);
        PlayedGame.ClickFreeBlock();
        played.Step(30);
        Assert.Equal((1, 1), (PlayedGame.Left, Now.Count));
    }

    [Fact]
    public void A_bump_breaks_a_chain_that_was_too_short()
    {
        using var played = SmallLevel.At(30, static store =>
            Save(store, GoalType.ChainTap, 0, 10, 5)
        );
        PlayedGame.ClickFreeBlock();
        played.Step(3);
        Assert.Equal(6, Now.Count);
        PlayedGame.World.CreateEntity().ReplaceBump(default);
        played.Step(2);
        Assert.Equal(0, Now.Count);
    }

    [Theory]
    [InlineData(GoalType.ChainTap, 0, 10, "Clear 10 blocks without a bump", 10)]
    [InlineData(GoalType.RemoveBlocks, 0, 300, "Clear 300 blocks", 30)]
    [InlineData(GoalType.RemoveBlocks, 0, 175, "Clear 175 blocks", 20)]
    [InlineData(GoalType.LevelProgress, 9, 14, "Reach level 16", 10)]
    [InlineData(GoalType.UnlockSkins, 12, 13, "Unlock a skin", 30)] // All skins count, also those from before.
    [InlineData(GoalType.SessionsInDay, 1, 2, "Play 2 times in one day", 10)]
    public void The_further_a_goal_the_more_it_pays(
        GoalType type,
        int start,
        int end,
        string text,
        int coins
    )
    {
        using var played = SmallLevel.At(30);
        var kind = GoalKind.Of(type);
        var (from, to) = (new GoalState(kind, start), new GoalState(kind, end));
        Assert.Equal(text, to.GetDescription(Localization.Current, from));
        Assert.Equal(coins, kind.GetReward(from, to));
    }

    [Fact]
    public void Goals_of_a_kind_ask_for_more_each_time_up_to_a_limit() =>
        Assert.Equal(
            [10, 15, 20, 20],
            Enumerable.Range(0, 4).Select(new GoalAmounts(10, 20, 5).After)
        );

    [Fact]
    public void A_skipped_goal_pays_but_the_next_one_asks_for_no_more()
    {
        using var played = SmallLevel.At(30);
        var goal = GoalsService.Get(0)!;
        var (type, coins) = (goal.goalType.Value, goal.goalCurrencyReward.Value);
        GoalsService.Complete(goal, isSkipped: true);
        GoalsService.Complete(goal);
        GoalsService.Pay(0, default, "");
        Assert.Equal(coins, CurrencyService.GetGoldCurrencyBalance());
        Assert.Equal(0, GoalsSaves.Completed[$"{type}"]);
    }

    [Fact]
    public void After_a_level_one_goal_can_be_skipped_and_no_more()
    {
        using var played = SmallLevel.At(30);
        played.Clear<SkinTrackPopup>();
        played.Player.Wait(1.5);
        var offered = FindSkips();
        Assert.Equal(GoalsService.Count, offered.Count);
        played.Player.Tap(offered[1].ScreenRect.Center);
        played.Player.Wait(6);
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 10, 30);
        Assert.Empty(FindSkips());

        List<UiButtonBase> FindSkips() => played.Player.FindButtons(Player.OffersBreak);
    }

    /// <summary>Its coins would come without end.</summary>
    [Fact]
    public void No_goal_can_be_skipped_after_a_challenge_that_was_won_before()
    {
        using var played = ChallengePlay.Start();
        Assert.InRange(OfferedAfterWin(), GoalsService.Count, GoalsService.Count + 1);
        Assert.Equal(0, OfferedAfterWin());

        int OfferedAfterWin()
        {
            played.Begin(0);
            played.Clear<ChallengeCompletePopup>();
            played.Player.Wait(1.5);
            var offered = played.Player.FindButtons(Player.OffersBreak).Count;
            ModalService.Instance.CloseAllPopups();
            RunningChallenge.Leave();
            played.Player.Wait(1);
            return offered;
        }
    }

    [Fact]
    public void A_day_that_ends_begins_its_goal_anew()
    {
        using var played = SmallLevel.At(30);
        var kind = GoalKind.Of(GoalType.SessionsInDay);
        var today = played.Game.Host.Clock.Now.Day;
        var (start, end, now) = (
            new GoalState(kind, 1, today + 1),
            new GoalState(kind, 3, today + 1),
            new GoalState(kind, 2, today + 1)
        );
        var progress = 0f;
        Assert.False(now.IsComplete(start, end, ref progress));
        Assert.Equal((1, -1f, today), (now.Count, progress, end.Day));
    }

    [Fact]
    public void Each_start_of_the_game_counts_for_a_goal_of_the_day()
    {
        using var played = SmallLevel.At(30, static store =>
        {
            Save(store, GoalType.SessionsInDay, 1, 5, 1);
            store.SetInt("Game.Goals.Unlocked", 1);
        });
        Assert.Equal(2, Now.Count);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(3, Now.Count);
    }

    [Fact]
    public void A_goal_of_the_endless_mode_goes_with_it()
    {
        using var played = SmallLevel.At(
            30,
            static store => Save(store, GoalType.EndlessBlocks, 40, 70, 50),
            """{"TormelEndless_EndlessEnabled":false}"""
        );
        Assert.Equal(GoalType.EndlessBlocks, GoalsService.Get(0)!.goalType.Value);
        played.Clear<SkinTrackPopup>();
        Assert.False(GoalKind.Of(GoalsService.Get(0)!.goalType.Value).IsEndless);
        Assert.Equal(0, GoalsSaves.Completed["EndlessBlocks"]);
    }

    [Fact]
    public void Damaged_goals_are_replaced()
    {
        using var played = SmallLevel.At(30, static store =>
        {
            Save(store, GoalType.RemoveBlocks, 0, 50, 47);
            store.SetString("Game.Goals.0.End", "{nonsense");
            store.SetInt("Game.Goals.1.Type", 77);
        });
        Assert.NotEqual(GoalType.RemoveBlocks, GoalsService.Get(0)!.goalType.Value);
        Assert.True(GoalsService.Get(1)!.hasCurrentGoal);
        Assert.Empty(played.Errors);
    }
}
