/*
 * Follows a win from the click on the last block to the next level, and checks that it is counted
 * and paid once whatever comes between. To get there fast, AtLastBlock writes a saved state with a
 * single block into the store before the game starts, and Win clicks it and waits for the window.
 * From there the tests press buttons, start other levels, or close or crash the game and look at
 * what was kept. Levels count from zero, so winning level 0 leads to the one shown as Level 2.
 */
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Levels.Saving;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Skins.Saving;
using Xunit;

namespace Tormel.Tests.Levels;

/// <summary>From the last block to the next level.</summary>
public sealed class WinTests
{
    /// <summary>A level of which one free block is left.</summary>
    static readonly string oneBlock = SafeJson.ToText(
        new LevelStateSave { RemainingBlocks = [new(default, BlockType.Fwd1X1)] }
    );

    /// <summary>Coins come without a bar that multiplies them.</summary>
    const string plainCoins =
        """{"InteractiveCoinMultiplier_InteractiveCoinMultiplierNormalLevelEnabled":false}""";

    static GameContext World => PlayedGame.World;

    /// <summary>
    /// Returns a running game that the caller has to dispose. Without remote values the coin bar is
    /// off; a caller that passes its own values, even an empty object, gets none of that default.
    /// </summary>
    static PlayedGame AtLastBlock(int level = 0, string? remoteValues = null)
    {
        var store = PlayedGame.At(level);
        // Has to be in the store before the game starts, because the level is restored while it
        // loads. The assertion below fails if the state was refused and the whole level came
        // instead.
        store.SetString($"Tormel.LevelStateSave.Level_{level}", oneBlock);
        // The next prize on the track are coins, and one more win reaches them.
        store.SetInt(SkinSaves.Progress.Key, 99);
        var played = new PlayedGame(store, remoteValues ?? plainCoins);
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(1, PlayedGame.Left);
        return played;
    }

    /// <summary>
    /// Returns as soon as the window is there, which is before the coins are paid.
    /// </summary>
    static void Win(PlayedGame played)
    {
        PlayedGame.ClickFreeBlock();
        Assert.True(
            played.Player.WaitFor(() => ModalService.Instance.HasPopup<LevelCompletePopup>())
        );
    }

    [Fact]
    public void The_last_block_ends_the_level_step_by_step()
    {
        using var played = AtLastBlock();
        PlayedGame.ClickFreeBlock();
        played.Step();
        // The end takes several steps: the request comes in the step of the click, the result
        // within two more.
        Assert.True(World.isLevelCompleteRequested);
        Assert.False(World.isLevelComplete);
        played.Step(2);
        Assert.Equal("complete", World.levelEndResult.Value);
        // Brackets the pause before the window: still nothing after 1.5 seconds, there after 1.7.
        played.Player.Wait(1.5);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        played.Player.Wait(0.2);
        Assert.True(ModalService.Instance.HasPopup<LevelCompletePopup>());
    }

    /// <summary>Else it seems to vanish before it bursts.</summary>
    [Fact]
    public void The_last_block_falls_into_pieces_where_it_was()
    {
        using var played = AtLastBlock();
        PlayedGame.ClickFreeBlock();
        var pieces = Array.Empty<float>();
        Assert.True(
            played.Player.WaitFor(() =>
            {
                // Collected anew in each step until more than 20 pieces are visible at once. Those
                // still hidden or shrunk to a tenth or less don't count.
                pieces =
                [
                    .. played
                        .Game.Host.Scene.Roots.Where(static root => root.Name == "Bits")
                        .SelectMany(static root => root.Children)
                        .Where(static bit => bit.Active && bit.LocalScale.X > 0.1f)
                        .Select(static bit => bit.LocalPosition.X),
                ];
                return pieces.Length > 20;
            })
        );
        // The block is one cell wide. Less spread would mean that the pieces lie on one spot, more
        // that they had flown off before they were seen.
        Assert.InRange(pieces.Max() - pieces.Min(), 1, 2);
    }

    [Fact]
    public void The_end_waits_for_one_blocker_after_the_other()
    {
        using var played = AtLastBlock();
        // Two blockers, so that removing the first must lead to the second and not straight to the
        // end.
        var blockers = new[] { World.CreateEntity(), World.CreateEntity() };
        foreach (var blocker in blockers)
            blocker.isLevelCompleteBlocker = true;
        PlayedGame.ClickFreeBlock();
        foreach (var blocker in blockers)
        {
            played.Step(3);
            Assert.False(World.isLevelComplete);
            // Blockers are taken in the order in which they were set, and the one being waited for
            // can be looked up.
            Assert.Same(blocker, World.blockingLevelCompleteEntity);
            blocker.isLevelCompleteBlocker = false;
        }
        played.Step(2);
        Assert.True(World.isLevelComplete);
    }

    [Fact]
    public void A_won_level_pays_the_same_coins_each_time_and_leads_on()
    {
        // Two separate games, each with a store of its own, so the same sum shows that the coins
        // aren't drawn by chance.
        var coins = Enumerable
            .Range(0, 2)
            .Select(_ => WinAndGoOn("{}", press: "Continue"))
            .ToArray();
        Assert.InRange(coins[0], 15, 25);
        Assert.Equal(coins[0], coins[1]);
    }

    /// <summary>
    /// Left alone, the button comes after about 1.6 seconds; a tap anywhere brings it after about
    /// 0.7.
    /// </summary>
    [Theory]
    [InlineData(false, 1.6)]
    [InlineData(true, 0.7)]
    public void Who_cannot_wait_for_the_next_level_presses_anywhere(bool presses, double seconds)
    {
        using var played = AtLastBlock(5);
        Win(played);
        // Measured on the game's clock, not on real time, so a slow machine doesn't change the
        // result.
        var start = played.Game.Host.Clock.Time;
        if (presses)
            played.Player.Tap(new(540, 100));
        Assert.True(played.Player.WaitFor(() => played.Player.FindButton("Continue") != null));
        Assert.InRange(played.Game.Host.Clock.Time - start, seconds - 0.1, seconds + 0.1);
        // The coins are in the balance once the button shows, so leaving at that moment loses
        // nothing.
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 15, 25);
    }

    [Fact]
    public void A_break_multiplies_the_coins_and_closing_adds_none()
    {
        // A start and an interval of 1 make the break come on the very first level.
        const string bonus =
            """{"LevelCurrency_CurrencyMultiplierLevelStart":1,"LevelCurrency_CurrencyMultiplierLevelInterval":1}""";
        var usual = WinAndGoOn("{}", press: "Continue");
        // Exactly three times the usual sum: the coins are neither paid once more on top nor again
        // on closing.
        Assert.Equal(3 * usual, WinAndGoOn(bonus, press: "x3"));
    }

    /// <summary>Wins the first level and returns its coins.</summary>
    static int WinAndGoOn(string remoteValues, string press)
    {
        using var played = AtLastBlock(0, remoteValues);
        Win(played);
        // Nothing is paid yet when the window opens. So the final balance comes from what happens
        // in the window.
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
        Assert.True(played.Player.Press(press));
        played.Player.Wait(4);
        // The button that multiplies doesn't leave the window, so Continue still has to follow.
        if (press != "Continue")
            Assert.True(played.Player.Press("Continue"));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(1, LevelService.CompletedLevels);
        Assert.Equal("Level 2", World.currentLevelUiView.Value.Text);
        Assert.Empty(played.Errors);
        return CurrencyService.GetGoldCurrencyBalance();
    }

    [Theory]
    [InlineData(5)]
    [InlineData(29)] // Here the game says thank you first.
    public void Two_clicks_on_continue_start_one_level(int level)
    {
        using var played = AtLastBlock(level);
        Win(played);
        // Long enough for the button to be there, which the test below takes for granted.
        played.Player.Wait(3);
        var button = played.Player.FindButton("Continue");
        // Both clicks happen without a step between them, so the game meets them together. A
        // second start would show as a level too many.
        played.Game.Host.Pointer.Press(button!.Value);
        played.Game.Host.Pointer.Release(button.Value);
        played.Game.Host.Pointer.Press(button.Value);
        played.Game.Host.Pointer.Release(button.Value);
        played.Step(10);
        if (level == 29)
            Assert.True(played.Player.Press("You’re welcome"));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(level + 1, LevelService.CompletedLevels);
        Assert.Equal(level + 1, LevelService.CurrentLevel);
    }

    [Fact]
    public void A_win_or_a_loss_that_arrives_while_another_level_starts_belongs_to_nobody()
    {
        using var played = AtLastBlock(30);
        // The flag is set right after StartLevel, before any step, so it arrives while the old
        // level is on its way out.
        foreach (var isWin in new[] { true, false })
        {
            LevelService.StartLevel(40);
            if (isWin)
                World.isLevelComplete = true;
            else
                World.isLevelFailed = true;
            played.Player.Wait(4);
            // The flags must be taken back, not just ignored, or they would end level 40 once it
            // is there.
            Assert.False(World.isLevelComplete || World.isLevelFailed);
            Assert.False(ModalService.Instance.HasAnyModalUi);
            Assert.Equal(40, LevelService.CompletedLevels);
            Assert.False(LevelService.IsLevelComplete(30));
        }
        // Nothing of the stray win may have reached the save either.
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(40, LevelService.CompletedLevels);
        Assert.Equal(0, CurrencyService.GetGoldCurrencyBalance());
    }

    [Fact]
    public void The_end_of_a_level_doesnt_follow_into_the_next_one()
    {
        using var played = AtLastBlock(30);
        PlayedGame.ClickFreeBlock();
        // Late enough for the win to count, too early for its window, which takes over 1.5
        // seconds.
        played.Player.Wait(0.5);
        LevelService.StartLevel(40);
        played.Player.Wait(4);
        Assert.False(ModalService.Instance.HasAnyModalUi);
        // Level 30 is won and paid, yet the player stays on 40, where StartLevel led.
        Assert.Equal((40, true), (LevelService.CompletedLevels, LevelService.IsLevelComplete(30)));
        var coins = CurrencyService.GetGoldCurrencyBalance();
        Assert.InRange(coins, 15, 25);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(40, LevelService.CompletedLevels);
        // The same sum after the restart: the win isn't paid a second time from the save.
        Assert.Equal(coins, CurrencyService.GetGoldCurrencyBalance());
    }

    /// <summary>Whatever a player presses in the dock after the last block, the level ends as it should.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(105)]
    public void The_dock_rests_from_the_last_block_to_the_next_level(int level)
    {
        using var played = AtLastBlock(level);
        // The position is looked up before the last block goes, since the taps have to land there
        // even while the dock doesn't answer.
        var levels = played.Player.FindButton("Levels")!.Value;
        PlayedGame.ClickFreeBlock();
        // Taps without a pause until the win window opens. This relies on Tap to move the game on,
        // else the loop would not end.
        do played.Player.Tap(levels);
        while (!ModalService.Instance.HasAnyModalUi);
        // Goes on with the window open, where the taps must neither open the levels nor close the
        // win.
        for (var i = 0; i < 10; i++)
            played.Player.Tap(levels);
        Assert.True(played.Player.Press("Continue"));
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(level + 1, LevelService.CompletedLevels);
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance(), 15, 25);
        Assert.Empty(played.Errors);
    }

    /// <summary>
    /// A normal close may come right after the click. A crash is tried from the third step on,
    /// because before that the win need not be saved.
    /// </summary>
    [Theory, Trait("Category", "Slow")]
    [InlineData(false, 1)]
    [InlineData(true, 3)] // The power goes and nothing is written any more. Earlier the last block is still there.
    public void Whoever_quits_in_any_step_after_the_last_block_has_won_once(bool isCrash, int first)
    {
        // The step after which Continue is pressed. Runs of up to 240 steps quit before that, the
        // last 29 at some point after it.
        const int continues = 240;
        int? coins = null;
        for (var steps = first; steps < continues + 30; steps++)
        {
            using var played = AtLastBlock();
            PlayedGame.ClickFreeBlock();
            for (var i = 0; i < steps; i++)
            {
                played.Step();
                if (i == continues)
                    Assert.True(played.Player.Press("Continue", 0));
            }
            if (isCrash)
                played.Crash();
            else
                played.Restart();
            Assert.True(played.Player.WaitForLevel());
            // The number of steps stands on both sides, so that a failure tells at which step the
            // game was left.
            Assert.Equal((steps, 1), (steps, LevelService.CompletedLevels));
            Assert.Equal(1, LevelService.HighestLevel);
            Assert.True(LevelService.IsLevelComplete(0));
            Assert.False(LevelService.IsLevelComplete(1));
            Assert.Equal(1, Contexts.sharedInstance.gameState.totalLevelCompletes.Value);
            // The first run sets the sum, and each later one has to match it. So quitting early or
            // late neither costs coins nor brings more.
            coins ??= CurrencyService.GetGoldCurrencyBalance();
            Assert.Equal((steps, coins), (steps, CurrencyService.GetGoldCurrencyBalance()));
            Assert.Empty(played.Errors);
        }
        Assert.InRange(coins!.Value, 15, 25);
    }

    /// <summary>What a block counts for stands in the same save as its being gone, also when it was the last one.</summary>
    [Fact]
    public void After_a_power_cut_the_last_block_is_there_and_uncounted_or_the_level_is_won()
    {
        for (var steps = 1; steps <= 5; steps++)
        {
            using var played = AtLastBlock(5);
            // Reads the bar's progress from the store under the game's own key. Looked at again
            // after the crash, it tells whether the block's share was saved.
            var filling = new Saved<float>("Game.LevelUpBar.CurrentProgress", 0);
            var before = filling.Value;
            PlayedGame.ClickFreeBlock();
            played.Step(steps);
            played.Crash();
            var isCounted = filling.Value > before;
            Assert.True(played.Player.WaitForLevel());
            // Counted and won go together: 6 if the progress grew, 5 with the block still there if
            // it didn't. Both are allowed, a mixture isn't.
            Assert.Equal((steps, isCounted ? 6 : 5), (steps, LevelService.CompletedLevels));
        }
    }

    [Fact]
    public void Quitting_on_a_finished_challenge_leaves_the_main_track_where_it_was()
    {
        using var played = AtLastBlock(7);
        // Turns the running level into a challenge by its type alone and sets the win directly, so
        // what is tested is how the end treats that type.
        World.ReplaceLevelType("Challenge");
        World.isLevelComplete = true;
        played.Step(3);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        // A main level won at 7 would lead to 8. Staying at 7 shows that the challenge wasn't
        // counted on the track.
        Assert.Equal(7, LevelService.CompletedLevels);
    }
}
