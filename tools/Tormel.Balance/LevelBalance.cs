/*
 * Judges the levels of the main track without running the game: from their blocks it works out how
 * long each takes, how often two kinds of player lose it and how well it is coloured. Play reads
 * the recipes, has Measure turn each into a Level on two threads, and then boils the whole array
 * down to findings. The results are complete before Play returns, since the host behind the book
 * is disposed at that point.
 */
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.LevelMaker;
using Tormel.Library.Levels;

namespace Tormel.Balance;

/// <summary>The levels of the main track, played on paper.</summary>
static class LevelBalance
{
    const int Games = 200;

    const int FirstPuzzle = 21;
    /// <summary>
    /// From here on, levels ending in 1, 5 or 9 are held against the multiple of ten before them:
    /// 65 / 10 * 10 is 60. If that level was not measured, the comparison is left out.
    /// </summary>
    const int FirstWave = 61;

    const float WrongColors = 0.2f;
    const float TwoHues = 0.6f;

    // Fitted to people at two levels.
    const double SecondsPerTap = 0.75;
    const double SecondsPerLook = 0.265;

    sealed record Level(
        int Number,
        double Minutes,
        bool HasFewMoves,
        float LostByCasual,
        float LostByHurried,
        float WrongColors,
        float TwoHues
    );

    public static IEnumerable<Finding> Play()
    {
        using var host = new Host(new() { Store = new MemoryStore(), ContentFolder = "content" });
        // Tuning is read at the first question, which must not come from several threads at once.
        _ = Configs.Tormel;
        var book = new LevelBook(host.Content);
        // AsOrdered keeps the results in the book's order although two threads work on them, so
        // the level numbers that Count lists follow that order too.
        var levels = book.Read("main")
            .Where(static recipe => recipe.Number >= FirstPuzzle)
            .AsParallel()
            .AsOrdered()
            .WithDegreeOfParallelism(2)
            .Select(recipe => Measure(book, recipe))
            .ToArray();
        // At least one level must have few moves, because Average throws on an empty array.
        var hard = levels.Where(static level => level.HasFewMoves).ToArray();
        var worst = hard.MaxBy(static level => level.LostByHurried)!;
        return
        [
            new(
                "Lost where moves are few by who overlooks a third",
                100 * hard.Average(static level => level.LostByCasual),
                1,
                5,
                " %"
            ),
            new(
                "Lost where moves are few by who overlooks half",
                100 * hard.Average(static level => level.LostByHurried),
                15,
                25,
                " %"
            ),
            new(
                "The same on the worst level",
                100 * worst.LostByHurried,
                0,
                40,
                " %",
                $"level {worst.Number}"
            ),
            Count("Breaths that last longer than the peak before", levels, level =>
                level.Number >= FirstWave
                && level.Number % 10 is (1 or 5 or 9)
                && levels.FirstOrDefault(peak => peak.Number == level.Number / 10 * 10) is { } peak
                && level.Minutes > peak.Minutes
            ),
            Count("Levels with over a fifth of their colours wrong", levels, static level =>
                level.WrongColors > WrongColors
            ),
            Count("Levels with two hues on over 60 % of the blocks", levels, static level =>
                level.TwoHues > TwoHues
            ) with
            {
                Most = 15,
            },
        ];
    }

    /// <summary>
    /// Wanted is 0 to 0, so a single hit marks the finding, and Where names the levels to look at.
    /// A caller that tolerates some raises Most on the result.
    /// </summary>
    static Finding Count(string what, Level[] levels, Predicate<Level> isWrong)
    {
        var wrong = Array.FindAll(levels, isWrong);
        return new(
            what,
            wrong.Length,
            0,
            0,
            Where: string.Join(", ", wrong.Select(static level => level.Number))
        );
    }

    static Level Measure(LevelBook book, LevelRecipe recipe)
    {
        var blocks = book.LoadBlocks(recipe);
        var spare = recipe.CountSpareTaps(blocks.Length);
        var looks = SearchPlay.Of(blocks).Looks;
        // The first look is part of the tap, and only further ones add time. With 100 blocks and 3
        // looks that is 100 * (0.75 + 0.265 * 2) / 60, or about 2.1 minutes. Both players get the
        // same spare taps, so their losses differ only by how they play.
        return new(
            recipe.Number,
            blocks.Length * (SecondsPerTap + SecondsPerLook * (looks - 1)) / 60,
            recipe.HasFewMoves,
            SearchPlay.ShareOfLost(blocks, SearchPlay.Casual, spare, Games),
            SearchPlay.ShareOfLost(blocks, SearchPlay.Hurried, spare, Games),
            Painting.ShareOfWrong(book.ReadPicture(recipe), blocks),
            Painting.ShareOfTwoHues(blocks)
        );
    }
}
