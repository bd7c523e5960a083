using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Rules;
using Tormel.LevelMaker.Shapes;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker;

/// <summary>Makes many levels of one shape and keeps the one that suits its recipe best.</summary>
static class LevelChooser
{
    // Small piles differ more from one seed to the next, and cost less to try.
    const int BlocksPerStyle = 2500;

    // Being a tenth off the wanted share of free blocks weighs as much as half of the colours being wrong.
    const float FreeShareWeight = 5;

    // How much rarer free blocks may get on the way than they were at the start.
    const float Tightest = 1.2f;

    static readonly int[] choices = [1, 4, 20];

    // Shares of the blocks that may have any colour of their part, and of those that have to take a certain one;
    // the others take one that goes with it.
    static readonly (float Own, float Fixed)[] paints =
    [
        (1, 0),
        (0.95f, 0),
        (0.9f, 0),
        (0.9f, 0.1f),
        (0.8f, 0.2f),
        (0.8f, 0.1f),
    ];

    public static BlockData[] Make(Shape shape, LevelRecipe recipe)
    {
        if (recipe.Search is { } wish)
            return new PuzzleMaker(shape, recipe, wish).Make();
        var seed = recipe.Seed;
        var cells = shape.Cells.Keys.ToArray();
        BlockData[] best = [];
        var bestScore = float.MaxValue;
        var seedsPerStyle = Math.Clamp(BlocksPerStyle / cells.Length, 8, 100);
        foreach (var choice in choices)
        foreach (var (own, fixedShare) in paints)
            for (var i = 0; i < seedsPerStyle; i++)
            {
                var random = new RandomService(seed++);
                var wanted = shape.Cells.ToDictionary(
                    cell => cell.Key,
                    cell => ChooseWays(cell.Value, own, fixedShare, random)
                );
                var style = new PeelingStyle
                {
                    Choices = choice,
                    WantedWays = cell => wanted[cell],
                    SpareWays = cell => shape.SpareWaysOf(cell),
                    Turns = recipe.Turns ?? 0,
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

    static int ChooseWays(int hues, float own, float fixedShare, RandomService random) =>
        Hues.IsDetail(hues) ? hues
        : random.Float() is var place && place < fixedShare ? PickOne(hues, random)
        : place < fixedShare + own ? hues
        : PickOne(Hues.NextTo(hues), random);

    static int PickOne(int hues, RandomService random)
    {
        for (var skip = random.Int(BitOperations.PopCount((uint)hues)); skip > 0; skip--)
            hues &= hues - 1;
        return hues & -hues;
    }

    /// <summary>How far the level is from what was asked for.</summary>
    static float Score(Shape shape, LevelRecipe recipe, BlockData[] blocks)
    {
        var difficulty = Difficulty.Of(blocks);
        var tightness = difficulty.Looks / blocks.Length * difficulty.FreeShare;
        var missing =
            recipe.BigBlocks.Count - blocks.Count(block => block.BlockType != BlockType.Fwd1X1);
        return missing
            + 2 * Painting.ShareOfWrong(shape, blocks)
            + 6 * Painting.Monotony(shape, blocks)
            + ShareOfTwins(blocks) / 2
            + FreeShareWeight * MathF.Abs(difficulty.FreeShare - recipe.FreeShare)
            + MathF.Max(0, tightness - Tightest)
            + MissedTurns(difficulty.Turns, recipe.Turns);
    }

    /// <summary>One turn more or less hardly matters, but whether there is any does.</summary>
    static float MissedTurns(int turns, int? wanted) =>
        wanted == null ? 0
        : turns > 0 == wanted > 0 ? Math.Abs(turns - wanted.Value)
        : 10;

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
}
