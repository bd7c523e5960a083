/*
 * Plays levels with golden blocks and checks the coins they pay, through the popup's plain
 * collection and through its multiplier. Each test starts a PlayedGame at level 10, gets a golden
 * block by spawning it or by clearing enough blocks, and marks it as clicked, which opens the
 * popup. The balance is noted before that click, so every check is on the difference. The game
 * advances only as its player waits or its steps are run, which lets a test stop the needle or cut
 * the power at a chosen moment.
 */
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Bars;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;
using Xunit;

namespace Tormel.Tests.SpecialBlocks;

public class GoldenBlocksTests
{
    static GameContext World => PlayedGame.World;

    /// <summary>
    /// Leaves out blocks that have moved out, so a golden block that was tapped reads as null even
    /// if its entity is still in the group.
    /// </summary>
    static GameEntity? Golden =>
        PlayedGame
            .World.GetGroup(GameMatcher.GoldenBlock)
            .FirstOrDefault(static block => !block.isMovedOut);

    [Fact]
    public void A_break_multiplies_what_was_found()
    {
        using var game = new PlayedGame(PlayedGame.At(10));
        game.Player.WaitForQuietLevel();
        GoldenBlockService.SpawnGoldenBlock();
        var coins = CurrencyService.GetGoldCurrencyBalance();
        Golden!.isClickedBlock = true;
        game.Player.WaitFor(() => ModalService.Instance.HasAnyModalUi);
        game.Player.Wait(2);
        game.Player.Tap(game.Player.FindBiggestButton()!.Value);
        Assert.True(game.Player.WaitFor(() => !ModalService.Instance.HasAnyModalUi, 40));
        // A plain collection gives 10 to 19 coins, so these limits are twice the least, 10 * 2 =
        // 20, and five times the most, 19 * 5 = 95.
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance() - coins, 20, 95);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_block_that_fills_the_count_turns_another_golden_and_a_tap_pays_it_once()
    {
        using var game = new PlayedGame(PlayedGame.At(10));
        game.Player.WaitForQuietLevel();
        var frequency = PlayedGame.World.goldenBlockCurrentFrequency.Frequency;
        var all = PlayedGame.Left;
        // One block short of the count: with a frequency of 10 and 50 blocks, 41 are left here and
        // nothing is golden; the tenth, which leaves 40, turns one.
        game.ClearUntil(all - frequency + 1);
        Assert.Null(Golden);
        game.ClearUntil(all - frequency);
        var golden = Golden!;
        Assert.Equal(BlockType.GoldenBlock1x1, golden.blockType.Value);

        var coins = CurrencyService.GetGoldCurrencyBalance();
        golden.isClickedBlock = true;
        Assert.True(game.Player.WaitFor(() => ModalService.Instance.HasAnyModalUi));
        // The block is out of play while the popup is still open, before anything has been
        // collected.
        Assert.True(golden.isMovedOut);
        Assert.True(game.Player.Press("Collect"));
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance() - coins, 10, 19);
        // The player sees them arrive, and the level waits as long.
        World.isLevelCompleteRequested = true;
        game.Player.Wait(1.4);
        Assert.False(World.isLevelComplete);
        Assert.True(ModalService.Instance.HasPopup<GoldenBlockPopup>());
        World.isLevelCompleteRequested = false;
        game.Player.Wait(0.5);
        Assert.False(ModalService.Instance.HasPopup<GoldenBlockPopup>());
        Assert.True(game.Player.ClearLevel());
        game.Player.Wait(1);
        // The same limits as right after collecting, since winning the level must not pay for the
        // golden block again.
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance() - coins, 10, 19);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_needle_goes_on_when_the_break_is_refused()
    {
        using var game = new PlayedGame(
            PlayedGame.At(10),
            """
            {
                "InteractiveCoinMultiplier_InteractiveCoinMultiplierMultipliers": "1;2, 3;;5",
                "InteractiveCoinMultiplier_InteractiveCoinMultiplierMoveCycleDuration": 2,
                "InteractiveCoinMultiplier_MinCoinsGoldenBlock": 15,
                "InteractiveCoinMultiplier_MaxCoinsGoldenBlock": 16
            }
            """
        );
        game.Player.WaitForQuietLevel();
        GoldenBlockService.SpawnGoldenBlock();
        var coins = CurrencyService.GetGoldCurrencyBalance();
        Golden!.isClickedBlock = true;
        game.Player.WaitFor(() => ModalService.Instance.HasAnyModalUi);
        game.Player.Wait(1.5);
        var bars = new List<MultiplierBar>();
        foreach (var root in game.Game.Host.Interface.Roots)
            root.CollectInChildren(bars);
        var bar = Assert.Single(bars);
        // The setting was "1;2, 3;;5": commas and semicolons both separate, spaces are dropped and
        // the empty entry is skipped.
        Assert.Equal([1, 2, 3, 5], bar.Multipliers);

        StopAtThree();
        Assert.True(game.Player.Press(Localization.Current[Localization.KeyBreakClose]));
        Assert.Equal(coins, CurrencyService.GetGoldCurrencyBalance());
        game.Player.Wait(0.2);
        // The needle stood just past 0.5, and 0.2 seconds are a tenth of its cycle of 2, so it is
        // near 0.6 if it went on from there and didn't begin anew.
        Assert.InRange(bar.Needle, 0.55f, 0.7f);

        StopAtThree();
        game.Player.Wait(4);
        // The block holds 15 coins, as the upper setting of 16 is never reached, and the needle
        // stands at 3: 15 * 3 = 45.
        Assert.Equal(coins + 45, CurrencyService.GetGoldCurrencyBalance());
        var told = EventLog.Instance.Events.Last(static e => e.Name == "coin_multiplier_end");
        Assert.Equal("multiplier", told.Parameters[^3].ParameterName);
        Assert.Equal("3", $"{told["multiplier"]}");
        Assert.Empty(game.Errors);

        // Waits for the needle to be below 0.5 first, so that it is caught just as it crosses into
        // the third of the four multipliers, not somewhere further along.
        void StopAtThree()
        {
            game.Player.WaitFor(() => bar.Needle < 0.5f);
            game.Player.WaitFor(() => bar.Needle >= 0.5f);
            game.Player.Tap(game.Player.FindBiggestButton()!.Value);
            Assert.False(bar.IsMoving);
        }
    }

    /// <summary>The power may go at any moment: the block and its coins are never both lost, nor both there.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(40)]
    [InlineData(400)]
    public void A_power_cut_while_its_popup_is_open_loses_no_coins(int steps)
    {
        using var game = new PlayedGame(PlayedGame.At(10));
        game.Player.WaitForQuietLevel();
        GoldenBlockService.SpawnGoldenBlock();
        game.ClearUntil(PlayedGame.Left - 1);
        game.Player.Wait(3);
        var coins = CurrencyService.GetGoldCurrencyBalance();
        Golden!.isClickedBlock = true;
        game.Step(steps);
        game.Crash();
        Assert.True(game.Player.WaitForLevel());
        var won = CurrencyService.GetGoldCurrencyBalance() - coins;
        // After 400 steps the block must be gone for good; after fewer, either outcome will do as
        // long as block and coins agree.
        if (steps > 100)
            Assert.Null(Golden);
        // Either the block is gone and its 10 to 19 coins are there, or it is still there and
        // nothing was paid.
        Assert.True(Golden == null ? won is >= 10 and <= 19 : won == 0, $"{won} coins");
    }
}
