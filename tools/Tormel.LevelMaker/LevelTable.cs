using System.Globalization;
using Tormel.Game.Blocks.Rules;
using Tormel.LevelMaker.Shapes;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker;

/// <summary>Prints what players of levels search for, a line a level, and what is wrong with one at its end.</summary>
static class LevelTable
{
    const float SecondsPerTap = 1.5f;
    const int Group = 10;

    const float FewestInSight = 2.5f;
    const float MostInSight = 6.5f;
    const float MostOffLooks = 0.25f;
    const float MostInRows = 0.35f;
    const float MostWrongColors = 0.33f;

    public static void Print(
        IReadOnlyList<(LevelRecipe Recipe, Shape Shape, BlockData[] Blocks)> levels
    )
    {
        var rows = levels
            .AsParallel()
            .AsOrdered()
            .Select(level => Row.Of(level.Recipe, level.Shape, level.Blocks))
            .ToArray();
        Console.WriteLine(
            "  No Shape                  Blocks Looks           Sight  Thin Lures Turns  Rows Wrong colours Careful/Hasty/Spare taps"
        );
        foreach (var some in rows.Chunk(Group))
        {
            foreach (var row in some)
                Console.WriteLine(row);
            if (some.Length == Group)
                Console.WriteLine(
                    Text(
                        $"     {"all ten", -22}{some.Average(row => row.Blocks), 5:f0}   {some.Average(row => row.Play.Looks):f1}          {some.Average(row => row.Play.InSight), 5:f1}"
                    )
                );
        }
        var taps = rows.Sum(row => row.Blocks);
        Console.WriteLine(
            Text(
                $"{rows.Length} levels, {taps} taps, {taps * SecondsPerTap / 3600:f1} h at {SecondsPerTap} s a tap; haste loses {rows.Count(row => row.HastyWrong > row.Spare)}, {rows.Count(row => row.Flaws.Count > 0)} have a flaw"
            )
        );
    }

    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    sealed record Row(
        LevelRecipe Recipe,
        int Blocks,
        SearchPlay Play,
        double HastyWrong,
        float WrongColors,
        int Spare,
        IReadOnlyList<string> Flaws
    )
    {
        public static Row Of(LevelRecipe recipe, Shape shape, BlockData[] blocks)
        {
            var play = SearchPlay.Of(blocks);
            // Short levels are partly drawn by hand.
            var wrong = recipe.Search == null ? 0 : Painting.ShareOfWrong(shape, blocks);
            var spare = recipe.CountSpareTaps(blocks.Length);
            return new(
                recipe,
                blocks.Length,
                play,
                SearchPlay.Of(blocks, SearchPlay.Hasty).WrongTaps.Average(),
                wrong,
                spare,
                [.. recipe.Search is { } wish ? FindFlaws(wish, play, wrong, spare) : []]
            );
        }

        static IEnumerable<string> FindFlaws(
            SearchWish wish,
            SearchPlay play,
            float wrongColors,
            int spare
        )
        {
            if (play.InSight > MostInSight)
                yield return "too many in sight";
            if (play.InSight < FewestInSight)
                yield return "too few in sight";
            if (play.WrongTaps.Max() > spare)
                yield return "care doesn't win";
            if (MathF.Abs(play.Looks - wish.Looks) > MostOffLooks * wish.Looks)
                yield return Text($"looks {wish.Looks:f1} wanted");
            if (play.RowShare > MostInRows)
                yield return "long rows";
            if (wrongColors > MostWrongColors)
                yield return "wrong colours";
        }

        public override string ToString() =>
            Text(
                $"{Recipe.Number, 4} {Recipe.Shape, -22}{Blocks, 5}   {Play.Looks:f1} {new string('#', (int)((Play.Looks - 1) * 4)), -9}{Play.InSight, 5:f1} {Play.ThinShare, 5:p0} {Play.Lures, 5:f1} {Play.Turns, 5} {Play.RowShare, 5:p0} {WrongColors, 5:p0}  {Play.WrongTaps.Max()}/{HastyWrong:f0}/{Spare}  {string.Join(", ", Flaws)}"
            );
    }
}
