using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Blocks.Rules;

/// <summary>Finds ordinary blocks that the player sees, to turn them into special ones.</summary>
public static partial class BlockService
{
    /// <summary>
    /// A block in sight that can take a special role. Each further attempt looks closer and no longer excludes any.
    /// </summary>
    public static GameEntity? FindBlockToReplace(
        float precision,
        int maxAttempts,
        ICollection<GameEntity>? excludeBlocks = null
    )
    {
        for (var attempt = 0; attempt == 0 || attempt < maxAttempts; attempt++)
        {
            foreach (var block in FindBlocksInSight(precision + attempt))
                if (excludeBlocks?.Contains(block) != true && IsBlockReplaceable(block))
                    return block;
            excludeBlocks = null;
        }
        return FallbackBlock();
    }

    public static bool IsBlockReplaceable(GameEntity? block) =>
        block != null && BlockRoles.IsPlain(block) && !HasColorReactionBlockInFront(block);

    /// <summary>A block for a key: one that can leave at once.</summary>
    public static GameEntity? FindKeyBlockToReplace(
        Contexts contexts,
        ICollection<GameEntity>? excludeBlocks = null
    ) => FindRandomBlockThatCanBeMovedOut(contexts, excludeBlocks);

    public static GameEntity? FindRandomBlockThatCanBeMovedOut(
        Contexts contexts,
        ICollection<GameEntity>? excludeBlocks = null
    ) =>
        contexts
            .game.GetGroup(BlockMatcher)
            .Reverse()
            .FirstOrDefault(block =>
                BlockRoles.IsPlain(block)
                && CanMoveOut(block)
                && excludeBlocks?.Contains(block) != true
            );

    static GameEntity? FallbackBlock()
    {
        Log.Warn("special block spawned may not be visible to the user");
        return BlockGroup.FirstOrDefault(IsBlockReplaceable);
    }

    /// <summary>The blocks under a grid of points all over the screen, in random order.</summary>
    internal static List<GameEntity> FindBlocksInSight(float precision)
    {
        var blocks = new List<GameEntity>();
        var scene = Host.Current.Scene;
        if (scene.MainCamera is not { } camera)
            return blocks;
        for (var x = 0f; x <= precision; x += 0.5f)
        for (var y = 0f; y <= precision; y += 0.5f)
            if (
                scene.Colliders.Ray(
                    camera.ViewportPointToRay(new Vector2(x, y) / precision),
                    out var hit
                ) && hit.Node.GetInParents<BlockView>()?.LinkedEntity is { } block
            )
                blocks.Add(block);
        blocks.Shuffle(new RandomService((int)Host.Current.Clock.UtcNow.Ticks));
        return blocks;
    }
}
