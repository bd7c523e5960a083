using System.Diagnostics.CodeAnalysis;

namespace Tormel.Game.Blocks.Rules;

/// <summary>
/// Which blocks stand in another's way. Quicker and coarser than a move: only the line through the block's own cell
/// counts, and on it only the blocks' own cells.
/// </summary>
public static partial class BlockService
{
    /// <summary>Whether no other block stands on the line ahead.</summary>
    public static bool CanMoveOut(GameEntity block, ICollection<GameEntity>? except = null) =>
        !block.isMovingBlocked && !TryGetFirstBlockingBlockEntity(block, out _, except);

    /// <summary>The blocks on the line ahead, nearest first.</summary>
    public static IEnumerable<GameEntity> GetBlockingBlocksList(
        GameEntity block,
        ICollection<GameEntity>? except = null
    )
    {
        for (var steps = 0; FindBlocking(block, ref steps, except) is { } other; )
            yield return other;
    }

    /// <summary>The next block on the line ahead, beyond so many steps.</summary>
    static GameEntity? FindBlocking(
        GameEntity block,
        ref int steps,
        ICollection<GameEntity>? except
    )
    {
        var direction = GetWorldMoveDirection(block);
        if (direction == Vector3Int.Zero)
            return null;
        while (++steps < MoveOutThreshold)
            if (
                GetBlockingBlockForPosition(
                    block,
                    block.orientation.Position + direction * steps,
                    except
                ) is
                { } other
            )
                return other;
        return null;
    }

    public static GameEntity? GetBlockingBlockForPosition(
        GameEntity block,
        Vector3Int targetPosition,
        ICollection<GameEntity>? except = null
    ) =>
        TryGetBlockEntityAtPosition(targetPosition, out var other)
        && other != block
        && except?.Contains(other) != true
            ? other
            : null;

    public static bool TryGetFirstBlockingBlockEntity(
        GameEntity block,
        [NotNullWhen(true)] out GameEntity? blocking,
        ICollection<GameEntity>? except = null
    )
    {
        var steps = 0;
        blocking = FindBlocking(block, ref steps, except);
        return blocking != null;
    }

    public static bool HasColorReactionBlockInFront(GameEntity block) =>
        GetBlockingBlocksList(block).Any(static other => other.isColorReactionBlock);
}
