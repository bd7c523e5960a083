using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.RotatingBlocks;

/// <summary>Proves that a level is still won when some of its blocks turn.</summary>
static class TurningBlocks
{
    /// <summary>
    /// Whether all blocks leave in the end when this one turns, too, and begins like that. It has to get out before anything
    /// that is held now, because that may wait for it.
    /// </summary>
    public static bool AllLeaveWith(GameEntity added, Quaternion rotation)
    {
        var blocks = BlockService.BlockGroup.GetEntities();
        var pile = new Pile([.. blocks.Select(BlockService.GetRecord)]);
        var left = Enumerable.Range(0, blocks.Length).ToList();
        while (left.RemoveAll(i => !blocks[i].isMovingBlocked && TakeOut(i)) > 0) { }
        if (left.Exists(i => blocks[i] == added))
            return false;
        while (left.RemoveAll(TakeOut) > 0) { }
        return left.Count == 0;

        bool TakeOut(int i)
        {
            var block = blocks[i];
            var goes =
                block == added ? FindsWay(pile, block, rotation)
                : block.isRotateBlock ? FindsWay(pile, block, block.orientation.Rotation)
                : pile.CanLeave(i);
            if (goes)
                pile.Remove(i);
            return goes;
        }
    }

    /// <summary>It points to four sides in turn, and sooner or later to the free one.</summary>
    static bool FindsWay(Pile pile, GameEntity block, Quaternion rotation)
    {
        var front = TormelUtil.RoundToInt(Vector3.Transform(Vector3.UnitZ, rotation));
        var top = TormelUtil.RoundToInt(Vector3.Transform(Vector3.UnitY, rotation));
        foreach (var way in (ReadOnlySpan<Vector3Int>)[front, top, -front, -top])
            if (
                pile.Cells.IsWayFree(
                    block.orientation.Position,
                    Array.IndexOf(BlockService.Directions, way)
                )
            )
                return true;
        return false;
    }
}
