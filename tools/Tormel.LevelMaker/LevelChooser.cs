using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Making;
using Tormel.LevelMaker.Shapes;

namespace Tormel.LevelMaker;

/// <summary>Makes many levels of one shape and keeps the one that suits its recipe best.</summary>
static class LevelChooser
{
    // Small piles differ more from one seed to the next, and cost less to try.
    const int BlocksPerStyle = 1500;

    // Being a tenth off the wanted share of free blocks weighs as much as three tenths of the colours being wrong.
    const float FreeShareWeight = 3;

    static readonly int[] choices = [1, 4, 20];

    // Shares of the blocks that keep the shape's colour, and of those that may choose between two hues.
    static readonly (float Painted, float Choosing)[] paints =
    [
        (1, 0),
        (1, 0.3f),
        (1, 0.6f),
        (0.85f, 0),
        (0.85f, 0.4f),
        (0.7f, 0),
        (0.7f, 0.5f),
    ];

    public static BlockData[] Make(Shape shape, LevelRecipe recipe)
    {
        if (recipe.Mixed)
            shape = shape.WithoutColors();
        var seed = recipe.Seed;
        var cells = shape.Cells.Keys.ToArray();
        BlockData[] best = [];
        var bestScore = float.MaxValue;
        var seedsPerStyle = Math.Clamp(BlocksPerStyle / cells.Length, 8, 100);
        foreach (var choice in choices)
        foreach (var (painted, choosing) in paints)
            for (var i = 0; i < seedsPerStyle; i++)
            {
                var random = new RandomService(seed++);
                var wanted = shape.Cells.ToDictionary(
                    cell => cell.Key,
                    cell => ChooseWays(cell.Value, painted, choosing, random)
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
        return recipe.ForDrill ? DrillPlace.MoveThere(best) : best;
    }

    /// <summary>A single hue is a detail of the picture, like an eye, and is always kept.</summary>
    static int ChooseWays(int hues, float painted, float choosing, RandomService random)
    {
        if (BitOperations.IsPow2(hues))
            return hues;
        if (!random.Bool(painted))
            return PeelingLevelGenerator.AllWays;
        if (random.Bool(choosing))
            return hues;
        var rest = hues & hues - 1;
        return BitOperations.PopCount((uint)hues) > 2 ? hues
            : random.Bool(0.5f) ? rest
            : hues ^ rest;
    }

    /// <summary>How far the level is from what was asked for.</summary>
    static float Score(Shape shape, LevelRecipe recipe, BlockData[] blocks)
    {
        var free = (float)Solver.Play(blocks).Count(step => step.Round == 1) / blocks.Length;
        var missing =
            recipe.BigBlocks.Count - blocks.Count(block => block.BlockType != BlockType.Fwd1X1);
        var wrong = (float)blocks.Count(block => !IsInColor(shape, block)) / blocks.Length;
        return missing
            + wrong
            + ShareOfTwins(blocks)
            + FreeShareWeight * MathF.Abs(free - recipe.FreeShare)
            + (
                recipe.Turning is { } turning && Difficulty.Of(blocks).Turns > 0 != turning ? 10 : 0
            );
    }

    /// <summary>Neighbours that leave the same way: too many of them, and there is nothing to think about.</summary>
    static float ShareOfTwins(BlockData[] blocks)
    {
        var ways = blocks.ToDictionary(block => block.Position, BlockService.GetForward);
        var pairs = 0;
        var twins = 0;
        foreach (var (cell, way) in ways)
            for (var i = 0; i < BlockService.Directions.Length; i += 2)
                if (ways.TryGetValue(cell + BlockService.Directions[i], out var other))
                {
                    pairs++;
                    twins += way == other ? 1 : 0;
                }
        return pairs == 0 ? 0 : (float)twins / pairs;
    }

    static bool IsInColor(Shape shape, BlockData block) =>
        (
            shape.Cells[block.Position]
                >> Array.IndexOf(BlockService.Directions, BlockService.GetForward(block))
            & 1
        ) != 0;
}
