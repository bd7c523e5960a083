using Tormel.Game.Progression.Wallet;
using Tormel.Game.SpecialBlocks.GoldenBlocks;
using Tormel.Game.Ui.Modals;
using Xunit;

namespace Tormel.Tests.SpecialBlocks;

public class GoldenBlocksTests
{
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
        game.ClearUntil(all - frequency + 1);
        Assert.Null(Golden);
        game.ClearUntil(all - frequency);
        var golden = Golden!;
        Assert.NotNull(golden);

        var coins = CurrencyService.GetGoldCurrencyBalance();
        golden.isClickedBlock = true;
        Assert.True(game.Player.WaitFor(() => ModalService.Instance.HasAnyModalUi));
        Assert.True(golden.isMovedOut);
        Assert.True(game.Player.ClearLevel());
        game.Player.Wait(1);
        Assert.InRange(CurrencyService.GetGoldCurrencyBalance() - coins, 10, 19);
        Assert.Empty(game.Errors);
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
        if (steps > 100)
            Assert.Null(Golden);
        Assert.True(Golden == null ? won is >= 10 and <= 19 : won == 0, $"{won} coins");
    }
}
