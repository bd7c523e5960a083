using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Making.Shapes;

namespace Tormel.Game.Levels.Making;

/// <summary>Makes many levels of one shape and keeps the one that suits its recipe best.</summary>
public static class LevelChooser
{
    const int SeedsPerStyle = 6;

    // Being a tenth off the wanted share of free blocks weighs as much as a fifth of the colours being wrong.
    const float FreeShareWeight = 2;

    static readonly int[] choices = [1, 2, 4, 8, 20];
    static readonly float[] painted = [1, 0.9f, 0.75f, 0.6f, 0.4f];

    public static BlockData[] Make(Shape shape, LevelRecipe recipe, int seed)
    {
        var cells = shape.Cells.Keys.ToArray();
        BlockData[] best = [];
        var bestScore = float.MaxValue;
        foreach (var choice in choices)
        foreach (var share in painted)
            for (var i = 0; i < SeedsPerStyle; i++)
            {
                var random = new RandomService(seed++);
                var wanted = shape.Cells.ToDictionary(
                    cell => cell.Key,
                    cell => random.Bool(share) ? cell.Value : PeelingLevelGenerator.AllWays
                );
                var style = new PeelingStyle
                {
                    Choices = choice,
                    WantedWays = cell => wanted[cell],
                    BigBlocks = recipe.BigBlocks,
                };
                var blocks = new PeelingLevelGenerator(random, style).Generate(cells).Blocks;
                var score = Score(shape, recipe, blocks);
                if (score >= bestScore)
                    continue;
                best = blocks;
                bestScore = score;
            }
        return best;
    }

    static float Score(Shape shape, LevelRecipe recipe, BlockData[] blocks)
    {
        var free = (float)Solver.Play(blocks).Count(step => step.Round == 1) / blocks.Length;
        var missing =
            recipe.BigBlocks.Count - blocks.Count(block => block.BlockType != BlockType.Fwd1X1);
        var wrong = (float)blocks.Count(block => !IsInColor(shape, block)) / blocks.Length;
        return missing + wrong + FreeShareWeight * MathF.Abs(free - recipe.FreeShare);
    }

    static bool IsInColor(Shape shape, BlockData block) =>
        (
            shape.Cells[block.Position]
                >> Array.IndexOf(BlockService.Directions, BlockService.GetForward(block))
            & 1
        ) != 0;
}
