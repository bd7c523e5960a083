/*
 * Builds a level by trial: each round draws a type, a free cell and a rotation, and keeps the
 * block only if it fits and the solver accepts it together with those kept before. The cells of a
 * kept block leave the free list. The loop ends when the cells run out, the block limit is reached
 * or too many draws in a row fail.
 */
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>Puts random blocks into random cells and keeps each one that leaves the level solvable.</summary>
public static class TormelLevelGenerator
{
    /// <param name="maxBlockCount">0 or less for no limit.</param>
    public static LevelDataContainer GetRandomLevel(
        Bounds bounds,
        IReadOnlyList<BlockType> randomBlockPool,
        int maxBlockCount,
        IRandomService random,
        bool checkSolvable,
        bool fillCenter,
        out int tries
    ) =>
        GetRandomLevel(
            [.. LevelGeneratorUtils.GetPositionsWithinBounds(bounds, fillCenter)],
            randomBlockPool,
            maxBlockCount,
            random,
            checkSolvable,
            out tries
        );

    public static LevelDataContainer GetRandomLevel(
        Vector3Int[] availableCells,
        IReadOnlyList<BlockType> randomBlockPool,
        int maxBlockCount,
        IRandomService random,
        bool checkSolvable,
        out int tries
    )
    {
        // With blocks that never move, sliding forward alone can't tell whether the others get out.
        var needsSearch = checkSolvable && !randomBlockPool.All(Moves);
        Log.Info("using Fwd Solver");

        var free = availableCells.ToList();
        var blocks = new List<BlockData>();
        tries = 0;
        while (free.Count > 0 && (maxBlockCount < 1 || blocks.Count < maxBlockCount))
        {
            var type = random.Element(randomBlockPool);
            var block = new BlockData(random.Element(free), type, random.QuarterTurns());
            // Only the origin is known to be free, so a block of several cells has to find them
            // all in the free list.
            var volume = BlockService.GetWorldVolume(block).ToArray();
            if (
                (volume.Length < 2 || volume.All(free.Contains))
                && IsSolvable([.. blocks, block], needsSearch)
            )
            {
                blocks.Add(block);
                free.RemoveAll(volume.Contains);
                // The increment below makes this 1, so a kept block and two failures after it give
                // 3.
                tries = 0;
            }
            if (++tries >= RandomDraws.MostTries)
                break;
        }
        return new([.. blocks]);
    }

    static bool Moves(BlockType type) => type.GetLocalMoveDirections() == Vector3Int.Forward;

    /// <summary>
    /// Even when the search is asked for, the solver uses the forward check as long as all blocks
    /// so far move forward.
    /// </summary>
    static bool IsSolvable(BlockData[] blocks, bool needsSearch) =>
        needsSearch
            ? TormelLevelSolver.IsSolvable(blocks, true)
            : TormelLevelSolver.IsSolvableFwdOnly(blocks);
}
