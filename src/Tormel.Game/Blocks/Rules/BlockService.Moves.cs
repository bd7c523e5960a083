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
        otherCells.Clear();
        foreach (var other in InPlay)
            if (other != block)
                AddWorldVolume(other, otherCells);
        ownCells.Clear();
        AddWorldVolume(block, ownCells);
        otherCells.ExceptWith(ownCells);
        for (var steps = 1; steps < MoveOutThreshold; steps++)
            foreach (var cell in ownCells)
                if (otherCells.Contains(cell + direction * steps))
                    return steps - 1;
        return MoveOutThreshold;
    }

    public static void MoveBlockToDistance(GameEntity block, Vector3Int direction, int distance)
    {
        var target = block.orientation.Position + direction * distance;
        if (!block.isReturningToOrigin)
            block.ReplaceOrientation(target, block.orientation.Rotation);
        block.ReplaceMove(target);
    }

    /// <summary>No other block's own cell lies on the line ahead of this block's own cell.</summary>
    public static bool CanMoveOut(GameEntity block) =>
        !block.isMovingBlocked && !GetBlockingBlocks(block).Any();

    /// <summary>The blocks on the line ahead, nearest first.</summary>
    public static IEnumerable<GameEntity> GetBlockingBlocks(GameEntity block)
    {
        var direction = GetWorldMoveDirection(block);
        for (var steps = 0; steps < MoveOutThreshold; steps++)
            if (
                GetBlockEntityAtPosition(block.orientation.Position + direction * steps)
                    is { } other
                && other != block
            )
                yield return other;
    }
}
