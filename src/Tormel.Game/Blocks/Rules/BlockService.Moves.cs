namespace Tormel.Game.Blocks.Rules;

/// <summary>How far a tapped block slides, and what that does to it.</summary>
public static partial class BlockService
{
    /// <summary>Slides a block as a tap does. True when it left the pile.</summary>
    public static bool TryMove(GameEntity block, Vector3Int direction, bool bumpOnFail)
    {
        if (block.isMovingBlocked)
            return false;
        var distance = GetMaximumMoveDistance(block, direction);
        if (distance <= 0)
        {
            if (bumpOnFail)
                block.ReplaceBump(direction);
            return false;
        }
        // Out of play before the move is announced: whoever hears of it already sees an empty place.
        if (distance >= MoveOutThreshold)
            block.isMovedOut = true;
        MoveBlockToDistance(block, direction, distance);
        return block.isMovedOut;
    }

    /// <summary>Free cells ahead of the whole block; <see cref="MoveOutThreshold"/> when the way out is free.</summary>
    public static int GetMaximumMoveDistance(GameEntity block, Vector3Int direction)
    {
        ownCells.Clear();
        AddWorldVolume(block, ownCells);
        var nearest = MoveOutThreshold + 1;
        if (block.hasEndlessLayer)
        {
            foreach (
                var cell in GetLayeredOccupied(Contexts.sharedInstance, block.endlessLayer.Value)
            )
                nearest = Math.Min(nearest, StepsTo(cell, direction));
            return nearest - 1;
        }
        foreach (var other in BlockGroup)
        foreach (var cell in other.blockVolume.Values)
            nearest = Math.Min(nearest, StepsTo(WorldCell(other, cell), direction));
        return nearest - 1;
    }

    public static void MoveBlockToDistance(GameEntity block, Vector3Int direction, int distance)
    {
        var target = block.orientation.Position + direction * distance;
        if (!block.isReturningToOrigin)
            block.ReplaceOrientation(target, block.orientation.Rotation);
        block.ReplaceMove(target);
    }

    /// <summary>
    /// Steps until one of the moving block's cells reaches the cell, or one more than the longest flight. A cell that
    /// the block already shares with another never stops it.
    /// </summary>
    static int StepsTo(Vector3Int cell, Vector3Int direction)
    {
        const int never = MoveOutThreshold + 1;
        var nearest = never;
        foreach (var own in ownCells)
        {
            if (own == cell)
                return never;
            var way = cell - own;
            var steps = way.X * direction.X + way.Y * direction.Y + way.Z * direction.Z;
            if (steps is > 0 and < MoveOutThreshold && way == direction * steps)
                nearest = Math.Min(nearest, steps);
        }
        return nearest;
    }
}
