/*
 * Checks the arithmetic under the blocks: turns, the cells a block covers, equality and rounding.
 * A turn exists in two forms, as whole quarters around three axes and as a quaternion, and the
 * tests make sure that both lead to the same cells and directions. Results are compared exactly,
 * because the cells are whole numbers.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Rules;
using Xunit;

namespace Tormel.Tests.Blocks.Rules;

public class BlockDataTests
{
    [Fact]
    public void All_quarter_turns_survive_the_way_to_a_rotation_and_back()
    {
        var seen = new HashSet<string>();
        // The counter is read as three digits to base 4, one for each axis: 27 is 1, 2, 3. So 64
        // values cover each combination of quarter turns.
        for (var i = 0; i < 64; i++)
        {
            var block = new BlockData(
                new(4, -2, 7),
                BlockType.Fwd2X2,
                new(i >> 4, i >> 2 & 3, i & 3)
            );
            var again = block;
            // The way back may give other quarters for the same turn, so the cells are compared
            // and not the numbers.
            again.Rotation = block.Rotation;

            var cells = BlockService.GetWorldVolume(block).ToArray();
            Assert.Equal(cells, BlockService.GetWorldVolume(again));
            Assert.Equal(
                cells,
                BlockService.GetWorldVolume(
                    block.BlockType.GetLocalVolume(),
                    block.Position,
                    block.Rotation
                )
            );
            Assert.Equal(
                BlockService.GetForward(block),
                TormelUtil.Rotate(Vector3Int.Forward, block.Rotation)
            );
            // Where right and up end up settles the whole orientation, so the pair serves as its
            // name.
            seen.Add(
                string.Join(
                    ' ',
                    new[] { Vector3Int.Right, Vector3Int.Up }.Select(v =>
                        TormelUtil.Rotate(v, block.Rotation)
                    )
                )
            );
        }
        // A cube has 24 orientations: 6 ways to face with 4 turns each. The other 40 combinations
        // repeat one of them.
        Assert.Equal(24, seen.Count);
    }

    [Fact]
    public void Turns_are_stored_as_positive_quarters()
    {
        var block = new BlockData
        {
            Rotation = Quaternion.CreateFromYawPitchRoll(-MathF.PI / 2, 0, 0),
        };
        // A quarter back is the same as three quarters forward, so -90 degrees become 3 and not
        // -1.
        Assert.Equal(new(0, 3, 0), block.SnappedEulerRotation);
    }

    [Fact]
    public void A_big_block_turned_to_the_right_covers_the_cells_beside_it()
    {
        var block = new BlockData(new(5, 5, 5), BlockType.Fwd2X2, new(0, 1, 0));
        // The order of the cells counts too, beginning with the block's own position.
        Assert.Equal(
            [new(5, 5, 5), new(5, 4, 5), new(4, 5, 5), new(4, 4, 5)],
            BlockService.GetWorldVolume(block)
        );
        Assert.Equal(Vector3Int.Right, BlockService.GetWorldMoveDirection(block));
    }

    [Fact]
    public void Blocks_that_differ_in_their_model_only_are_the_same()
    {
        var block = new BlockData(new(1, 2, 3), BlockType.Fwd1X1);
        var painted = block with { ModelOverride = 2 };
        // ModelOverride is left out of both equality and hash code; a different type still makes a
        // different block.
        Assert.Equal(block, painted);
        Assert.Equal(block.GetHashCode(), painted.GetHashCode());
        Assert.NotEqual(block, block with { BlockType = BlockType.Fwd1X1_R });
    }

    /// <summary>
    /// A half goes to the even neighbour, so 2.5 falls to 2 while 3.5 rises to 4.
    /// </summary>
    [Theory]
    [
        InlineData(2.5f, 2),
        InlineData(3.5f, 4),
        InlineData(-0.5f, 0),
        InlineData(-1.5f, -2),
        InlineData(0.49999f, 0)
    ]
    public void Halves_round_to_the_even_cell(float value, int cell) =>
        Assert.Equal(new(cell, 0, 0), TormelUtil.RoundToInt(new(value, 0, 0)));

    /// <summary>
    /// The exception carries the refused value, so whoever reads it can tell which type was asked
    /// for.
    /// </summary>
    [Fact]
    public void Unknown_types_are_refused() =>
        Assert.Equal(
            (BlockType)103,
            Assert
                .Throws<ArgumentOutOfRangeException>(() => ((BlockType)103).GetLocalVolume())
                .ActualValue
        );
}
