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

    /// <summary>Whether a tap takes the block out of the pile, as things stand.</summary>
    public static bool CanLeave(GameEntity block) =>
        block is { hasMoveDirection: true, isMovingBlocked: false }
        && GetMaximumMoveDistance(block, GetWorldMoveDirection(block)) >= MoveOutThreshold;

    /// <summary>Free cells ahead of the whole block; <see cref="MoveOutThreshold"/> when the way out is free.</summary>
    public static int GetMaximumMoveDistance(GameEntity block, Vector3Int direction)
    {
        ownCells.Clear();
        AddWorldVolume(block, ownCells);
        if (block.hasEndlessLayer)
        {
            var layers = GetLayeredOccupied(Contexts.sharedInstance, block.endlessLayer.Value);
            return CountFreeSteps(direction, layers.Contains);
        }
        return CountFreeSteps(direction, TakenCells.Now.Contains);
    }

    public static void MoveBlockToDistance(GameEntity block, Vector3Int direction, int distance)
    {
        var target = block.orientation.Position + direction * distance;
        if (!block.isReturningToOrigin)
            block.ReplaceOrientation(target, block.orientation.Rotation);
        block.ReplaceMove(target);
    }

    /// <summary>A cell that the block already stands on never stops it, even if another stands there too.</summary>
    static int CountFreeSteps(Vector3Int direction, Func<Vector3Int, bool> isTaken)
    {
        for (var steps = 1; steps < MoveOutThreshold; steps++)
            foreach (var own in ownCells)
            {
                var cell = own + direction * steps;
                if (isTaken(cell) && !ownCells.Contains(cell))
                    return steps - 1;
            }
        return MoveOutThreshold;
    }
}
