using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker;

/// <summary>The drill is explained on the block of one cell, so there has to be one worth drilling from.</summary>
static class DrillPlace
{
    static readonly Vector3Int place = new(-5, -8, 1);

    /// <summary>Moves the pile until the block in sight with the most others ahead stands there.</summary>
    public static BlockData[] MoveThere(BlockData[] blocks)
    {
        var pile = new Pile(blocks);
        var best = Enumerable
            .Range(0, blocks.Length)
            .Where(i => blocks[i].BlockType == BlockType.Fwd1X1 && PileView.Start.CanTap(pile, i))
            .MaxBy(i => pile.Cells.CountAhead(blocks[i].Position, pile.WayOf(i)));
        var way = place - blocks[best].Position;
        return
        [
            .. blocks.Select(block =>
            {
                block.Position += way;
                return block;
            }),
        ];
    }
}
