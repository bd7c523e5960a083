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
}
