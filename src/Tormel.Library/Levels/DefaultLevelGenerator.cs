using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>Puts one block on every cell, in random order and turned at random.</summary>
public sealed class DefaultLevelGenerator(
    IReadOnlyList<BlockType> blockTypes,
    IRandomService random,
    bool ensureSolvable
) : ILevelGenerator
{
    // Dense shapes can run into a dead end. A few fresh starts nearly always find a way round it.
    const int MostStarts = 20;

    public bool IsSolvable(IReadOnlyList<BlockData> blocks) =>
        SurroundedSolver.IsSolvableFwdOnly(blocks);

    /// <summary>A block for every cell; fewer only when all attempts ended with cells that nothing fits.</summary>
    public LevelDataContainer Generate(Vector3Int[] positions)
    {
        List<BlockData> best = [];
        for (var start = 0; start < MostStarts; start++)
        {
            var blocks = Fill(positions);
            if (blocks.Count == positions.Length)
                return new([.. blocks]);
            if (blocks.Count > best.Count)
                best = blocks;
        }
        Log.Warn($"{positions.Length - best.Count} of {positions.Length} cells stay empty");
        return new([.. best]);
    }

    List<BlockData> Fill(Vector3Int[] positions)
    {
        var free = positions.ToList();
        var blocks = new List<BlockData>();
        for (var tries = 0; free.Count > 0 && tries < RandomDraws.MostTries; tries++)
        {
            var type = random.Element(blockTypes);
            var cell = random.Int(0, free.Count);
            blocks.Add(new(free[cell], type, random.QuarterTurns()));
            if (ensureSolvable && !IsSolvable(blocks))
            {
                blocks.RemoveAt(blocks.Count - 1);
                continue;
            }
            free.RemoveAt(cell);
            tries = -1;
        }
        return blocks;
    }
}
