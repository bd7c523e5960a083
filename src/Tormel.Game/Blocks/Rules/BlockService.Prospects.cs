using Tormel.Game.Blocks.Levels.Solving;

namespace Tormel.Game.Blocks.Rules;

/// <summary>Proves that what a rule does to a level leaves it winnable.</summary>
public static partial class BlockService
{
    /// <summary>
    /// The blocks that leave sooner or later even if these and all that are held now never do. Whoever holds a block back
    /// makes sure that what frees it is among them.
    /// </summary>
    public static HashSet<GameEntity> FindLeaving(params ICollection<GameEntity> held)
    {
        var blocks = BlockGroup.GetEntities();
        var steps = Solver.Play([.. blocks.Select(GetRecord)], block =>
            blocks[block].isMovingBlocked || held.Contains(blocks[block])
        );
        return [.. steps.Select(step => blocks[step.Block])];
    }

    /// <summary>A tap on the block brings the level on: it leaves, is collected, or wakes the one in its way.</summary>
    public static bool IsWorthATap(GameEntity block) =>
        CanLeave(block)
        || BlockRoles.AnswersClick(block)
        || IsCoinBlock(block)
        || block is { hasMoveDirection: true, isMovingBlocked: false }
            && TryGetFirstBlockingBlockEntity(block, out var next)
            && next.isColorReactionBlock;

    /// <summary>There are blocks, but no tap brings the level on.</summary>
    public static bool IsStuck => BlockGroup.Count > 0 && !BlockGroup.Any(IsWorthATap);

    /// <summary>The block in play whose own cell this is.</summary>
    public static GameEntity? FindInPlay(Vector3Int cell)
    {
        foreach (var entity in Contexts.sharedInstance.game.GetEntitiesWithOrientation(cell))
            if (BlockGroup.Contains(entity))
                return entity;
        return null;
    }
}
