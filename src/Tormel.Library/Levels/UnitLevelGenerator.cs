/*
 * Draws a type, a free cell and a rotation, adds the block at once and takes it back if the
 * forward check then fails. That check sees each block as a single cell moving forward, whatever
 * its type, and only that cell leaves the free list. The loop ends when cells, block limit or
 * tries are used up; without checkSolvable no draw is rejected.
 */
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>Fills cells with random blocks of one cell.</summary>
public static class UnitLevelGenerator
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
        Log.Info("using Unit level generator");
        var free = availableCells.ToList();
        var blocks = new List<BlockData>();
        tries = 0;
        while (
            free.Count > 0
            && (maxBlockCount < 1 || blocks.Count < maxBlockCount)
            && tries < RandomDraws.MostTries
        )
        {
            var type = random.Element(randomBlockPool);
            // An index rather than a cell, so that RemoveAt below takes out exactly this entry.
            var cell = random.Int(0, free.Count);
            blocks.Add(new(free[cell], type, random.QuarterTurns()));
            if (checkSolvable && !TormelLevelSolverUnitBlocks.IsSolvableFwdOnly(blocks))
            {
                // The rejected block is the last one; its cell stays free for another draw.
                blocks.RemoveAt(blocks.Count - 1);
                tries++;
                continue;
            }
            free.RemoveAt(cell);
            // Counts the draw that worked, so two failures after it make 3.
            tries = 1;
        }
        return new([.. blocks]);
    }
}
