/*
 * Checks the solver on small boards whose outcome can be followed by hand. The tests read answers
 * as indices into the given array: the blocks that stay stuck, or the order in which blocks leave.
 */
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Xunit;

namespace Tormel.Tests.Levels;

public class SolverTests
{
    /// <summary>
    /// The numbers are the directions that LevelText.SmallBlock takes. Away leads to higher z and
    /// Near to lower z.
    /// </summary>
    const int Right = 0;
    const int Left = 1;
    const int Away = 4;
    const int Near = 5;

    [Fact]
    public void A_ring_in_which_everyone_waits_for_the_next_can_not_be_won()
    {
        BlockData[] ring =
        [
            LevelText.SmallBlock(new(0, 0, 0), Right),
            LevelText.SmallBlock(new(3, 0, 0), Away),
            LevelText.SmallBlock(new(3, 0, 3), Left),
            LevelText.SmallBlock(new(0, 0, 3), Near),
        ];
        Assert.Equal([0, 1, 2, 3], Solver.FindStuck(ring));
        // Without the fourth block the third has a free way left, then the second can go, then the
        // first.
        Assert.True(Solver.CanEmpty(ring[..3]));
    }

    [Fact]
    public void A_block_leaves_through_the_gap_of_a_linked_one()
    {
        BlockData[] blocks =
        [
            new(new(0, 0, 0), BlockType.Linked4),
            LevelText.SmallBlock(new(1, 0, -2), Away),
            LevelText.SmallBlock(new(0, 0, 5), Near),
        ];
        Assert.True(Solver.CanEmpty(blocks[..2]));
        // The linked block and the last one face each other and stay, so the order holds just the
        // one that slips through.
        Assert.Equal([1], Solver.FindOrder(blocks));
    }

    [Fact]
    public void Every_cell_of_a_wide_block_needs_a_free_way()
    {
        BlockData[] blocks =
        [
            new(new(0, 0, 0), BlockType.Fwd2X1),
            LevelText.SmallBlock(new(-1, 0, 3), Near),
        ];
        // The wide block also covers x = -1, where the small one comes towards it. Turned away,
        // the small one leaves first and clears the way.
        Assert.Equal([0, 1], Solver.FindStuck(blocks));
        blocks[1] = LevelText.SmallBlock(new(-1, 0, 3), Away);
        Assert.Equal([1, 0], Solver.FindOrder(blocks));
    }

    /// <summary>
    /// At 29 cells the two still block each other, at 30 neither sees the other.
    /// </summary>
    [Theory]
    [InlineData(29, false), InlineData(30, true)]
    public void A_block_sees_29_cells_ahead(int distance, bool free)
    {
        var pile = new Pile([
            LevelText.SmallBlock(new(0, 0, distance), Near),
            LevelText.SmallBlock(default, Away),
        ]);
        Assert.Equal(free, pile.CanLeave(0));
        Assert.Equal(free, pile.CanLeave(1));
    }
}
