using Tormel.Engine.Maths;
using Tormel.Game.Builder.Board;
using Xunit;

namespace Tormel.Tests.Builder;

public sealed class StackTests
{
    static BrisquellContext Builder => OpenBoard.Builder;

    [Fact]
    public void A_full_stack_becomes_something_better_and_leaves_the_rest()
    {
        using var board = new OpenBoard();
        board.Clear();
        Builder.ReplaceEvolutionXpMultiplier(1, 3);
        var target = OpenBoard.Put("wood-1", 0, 0, stack: 2);
        OpenBoard.Put("wood-1", 3, 0, stack: 2);
        target.isActivatedBoardObject = true;
        board.Game.Step(2);
        // It doesn't wait for what is still on its way.
        Assert.Equal("wood-2", OpenBoard.At(0, 0)!.objectId.Value);
        board.Game.Player.Wait(1);
        Assert.Equal(1, OpenBoard.At(3, 0)!.stackSize.Value);
        Assert.Equal(6, Builder.playerXp.Value);
        Assert.Equal(1, Builder.brisquellTrackingData.Value.ObjectsEvolved);
    }

    [Fact]
    public void The_smallest_and_furthest_comes_first()
    {
        using var board = new OpenBoard();
        board.Clear();
        var target = OpenBoard.Put("stone-1", 0, 0);
        OpenBoard.Put("stone-1", 1, 0, stack: 2);
        OpenBoard.Put("stone-1", 2, 0);
        OpenBoard.Put("stone-1", 5, 0);
        board.Tap(target);
        Assert.Equal(2, target.stackSize.Value);
        Assert.Null(OpenBoard.At(5, 0));
        Assert.NotNull(OpenBoard.At(2, 0));
    }

    [Fact]
    public void Nothing_is_lost_while_it_flies()
    {
        using var board = new OpenBoard();
        board.Clear();
        OpenBoard.Put("wood-1", 0, 0);
        OpenBoard.Put("wood-1", 4, 0);
        board.Game.Step(2);
        OpenBoard.At(0, 0)!.isActivatedBoardObject = true;
        board.Game.Step(4);
        board.Crash();
        Assert.Equal(2, OpenBoard.Things("wood-1").Sum(thing => thing.stackSize.Value));
    }

    [Fact]
    public void What_is_left_over_flies_to_where_it_stands_by_then()
    {
        using var board = new OpenBoard();
        board.Clear();
        OpenBoard.Put("wood-1", 0, 0, stack: 2).isActivatedBoardObject = true;
        var helper = OpenBoard.Put("wood-1", 3, 0, stack: 2);
        var other = OpenBoard.Put("stone-2", 5, 3);
        board.Game.Step(3);
        other.ReplaceBrisquellPosition3(GridService.GridToWorld(helper.boardPosition.Value));
        other.isDroppedBoardObject = true;
        board.Game.Player.Wait(1);
        Assert.Equal(new Vector2Int(3, 0), other.boardPosition.Value);
        Assert.Equal(
            GridService.GridToWorld(helper.boardPosition.Value),
            helper.brisquellPosition3.Value
        );
    }
}
