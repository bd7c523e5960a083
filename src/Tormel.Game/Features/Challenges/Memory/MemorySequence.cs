using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Challenges.Memory;

/// <summary>
/// Numbers the next few blocks of a memory challenge, so that each can leave once those before it have left. The same pile
/// always gets the same numbers.
/// </summary>
sealed class MemorySequence(Contexts contexts)
{
    /// <summary>The step of a block that isn't part of the sequence. As the next step it asks for a new one.</summary>
    public const int None = -1;

    /// <summary>Behind all blocks to which the layout gives a place.</summary>
    const int Unplaced = 10000;

    readonly GameContext game = contexts.game;
    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);

    /// <summary>A finger lies on a block: it couldn't be numbered now.</summary>
    bool IsTouched => blocks.Any(static block => block.isTouchedBlock);

    bool IsRunning =>
        game.nextMemoryStep.Value > 0
        || blocks.Any(static block => block is { hasMemoryStep: true, memoryStep.Value: > 0 });

    public void LayOut()
    {
        if (
            !game.hasNextMemoryStep
            || game.isLevelComplete
            || game.isLevelFailed
            || blocks.Count == 0
            || IsTouched
            || IsRunning
        )
            return;
        var left = InOrder();
        var count = CountFor(LevelService.CurrentLevel);
        var step = 1;
        while ((count <= 0 || step <= count) && Next(left) is { } block)
        {
            block.ReplaceMemoryStep(step++);
            left.Remove(block);
        }
        foreach (var block in left)
            block.ReplaceMemoryStep(None);
        game.ReplaceNextMemoryStep(1);
        game.isMemoryOrderHidden = false;
    }

    static int CountFor(int level)
    {
        var counts = Configs.Tormel.MemoryLevelBlockCounts;
        var count = counts.GetAtIndexWrapped(level);
        if (level >= counts.Length)
            Log.Warn(
                $"Memory challenge {level} has no count of blocks of its own and takes {count}"
            );
        return count;
    }

    List<GameEntity> InOrder()
    {
        var random = new RandomService(1);
        return
        [
            .. blocks
                .Select(block =>
                    (
                        Block: block,
                        Place: (block.hasModelIndex ? block.modelIndex.Value : Unplaced)
                            + random.Float()
                    )
                )
                .OrderBy(static entry => entry.Place)
                .Select(static entry => entry.Block),
        ];
    }

    /// <summary>The first that can leave. A pile that was made for something else may need one to be turned.</summary>
    static GameEntity? Next(List<GameEntity> left)
    {
        if (left.Count == 0)
            return null;
        var taken = left.SelectMany(BlockService.GetWorldVolume).ToHashSet();
        if (left.Find(block => CanLeave(block, taken)) is { } free)
            return free;
        foreach (var block in left)
        foreach (var direction in BlockService.Directions)
        {
            block.ReplaceOrientation(block.orientation.Position, Rotations.Look(direction));
            if (!CanLeave(block, taken))
                continue;
            Log.Warn("no next memory-block available in level --> block rotated");
            return block;
        }
        Log.Error(
            $"Current level [{LevelService.CurrentLevel}] is not suited for memory, please consider adjusting it"
        );
        return null;
    }

    /// <summary>Its way is free, and it isn't walled in: the player must see its number.</summary>
    static bool CanLeave(GameEntity block, HashSet<Vector3Int> taken)
    {
        var direction = BlockService.GetWorldMoveDirection(block);
        var own = BlockService.GetWorldVolume(block).ToHashSet();
        var others = taken.Where(cell => !own.Contains(cell));
        if (
            direction == Vector3Int.Zero
            || BlockService.CheckIfSurrounded(block, direction, others)
        )
            return false;
        for (var steps = 1; steps < BlockService.MoveOutThreshold; steps++)
            foreach (var cell in own)
                if (
                    cell + direction * steps is var ahead
                    && taken.Contains(ahead)
                    && !own.Contains(ahead)
                )
                    return false;
        return true;
    }
}
