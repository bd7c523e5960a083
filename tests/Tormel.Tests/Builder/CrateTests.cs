using Tormel.Engine.Maths;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Currencies;
using Xunit;

namespace Tormel.Tests.Builder;

public sealed class CrateTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Fact]
    public void Each_press_buys_a_crate_as_long_as_there_are_coins()
    {
        using var board = new OpenBoard();
        OpenBoard.Coins = 25;
        var button = Builder.GetGroup(BrisquellMatcher.SpawnButton).GetSingleEntity()!;
        for (var press = 0; press < 3; press++)
        {
            button.isActivatedBoardObject = true;
            board.Game.Player.Wait(0.5);
        }
        Assert.Equal(5, OpenBoard.Coins);
        Assert.NotNull(OpenBoard.At(5, -1));
        Assert.NotNull(OpenBoard.At(4, -1));
        Assert.Null(OpenBoard.At(3, -1));
        Assert.NotNull(board.Game.Player.FindText("Not enough coins"));
    }

    /// <summary>Also the one who learns that there is no room for another.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    public void Whoever_buys_a_crate_from_further_up_sees_it(int crates)
    {
        using var board = new OpenBoard(board: 1, level: 8);
        // The offer of the visit.
        board.Game.Player.Wait(3);
        board.Hand.PlayUntil(static () => !ModalService.Instance.HasAnyModalUi, 10);
        OpenBoard.Coins = 1000;
        for (var i = 0; i < crates; i++)
        {
            BoardCamera.ScrollBy(Builder, 1000);
            Assert.True(Builder.cameraScroll.Value > 0);
            board.Game.Player.Tap(SpawnButton.Area.Center);
            board.Game.Player.Wait(1);
        }
        var crate = OpenBoard.At(5, -1)!;
        var left = crate.stackSize.Value;
        board.Tap(crate);
        Assert.Equal(left - 1, crate.stackSize.Value);
    }

    [Fact]
    public void A_held_button_brings_no_crate_when_it_is_let_go()
    {
        using var board = new OpenBoard();
        var (pointer, button) = (board.Game.Game.Host.Pointer, SpawnButton.Area.Center);
        OpenBoard.Coins = 10;
        pointer.Press(button);
        Assert.True(board.Game.Player.WaitFor(static () => OpenBoard.Coins == 0));
        board.Game.Player.Wait(1);
        // A house has paid meanwhile.
        OpenBoard.Coins = 15;
        pointer.Release(button);
        board.Game.Player.Wait(0.5);
        Assert.Equal(15, OpenBoard.Coins);
    }

    [Fact]
    public void A_crate_gives_what_is_in_it_and_is_gone()
    {
        using var board = new OpenBoard();
        board.Clear();
        var crate = OpenBoard.PutCrate(5, -1, "wood-1", "wood-1", "stone-1", "HardCurrency:5");
        OpenBoard.Fill(butFor: 3);
        var gems = Builder.GetCurrency(BrisquellCurrencyType.HardCurrency);
        for (var left = 3; left >= 0; left--)
        {
            board.Tap(crate);
            Assert.Equal(left, crate.isEnabled ? crate.stackSize.Value : 0);
        }
        Assert.Equal(2, OpenBoard.Things("wood-1").Count());
        // Gems need no room.
        Assert.Equal(gems + 5, Builder.GetCurrency(BrisquellCurrencyType.HardCurrency));
        Assert.Null(OpenBoard.At(5, -1));
        Assert.True(GridService.IsBoardPositionEmpty(Builder, 5, -1));
    }

    [Fact]
    public void A_full_board_keeps_the_rest_in_the_crate()
    {
        using var board = new OpenBoard();
        board.Clear();
        var crate = OpenBoard.PutCrate(5, -1, "wood-1", "wood-1");
        OpenBoard.Fill(butFor: 1);
        board.Tap(crate);
        board.Tap(crate);
        Assert.Equal(1, crate.stackSize.Value);
        Assert.Single(OpenBoard.Things("wood-1"));
    }

    [Fact]
    public void An_opened_crate_goes_on_where_it_was_after_a_crash()
    {
        using var board = new OpenBoard();
        board.Clear();
        board.Tap(OpenBoard.PutCrate(5, -1, "wood-1", "stone-1", "wood-2", "wood-1"));
        var dupe = OpenBoard.Put("home-1", 0, 0);
        dupe.AddDupe(long.MaxValue, 5);
        dupe.isUnsavedObject = true;
        board.Game.Step(2);

        board.Crash();
        Assert.Null(OpenBoard.At(0, 0));
        var crate = OpenBoard.At(5, -1)!;
        Assert.Equal(3, crate.stackSize.Value);
        Assert.Equal("stone-1", crate.lootData.Value[crate.lootIndex.Value]);
        // The ground is that of the files.
        Assert.Equal("grass", Builder.GetEntityWithTilePosition(new Vector2Int(0, 0))!.tile.Value);
    }
}
