using System.Globalization;
using Tormel.Game.Blocks.Rules;

namespace Tormel.LevelMaker;

/// <summary>
/// Reads a row of levels. The first line is the path that they share and the seed they are drawn from. Then comes
/// a level a line: its number, its shape, how hard it is, and what else it needs.
/// How hard it is says "26/39": 2.6 blocks to check until one is really free, and 3.9 free ones in sight. A single number
/// is the percentage of blocks that can leave at the start, for short levels and those where the pile can't be turned.
/// Needs are "14*free" for blocks that can leave at the start, "still" when the pile can't be turned yet, "turn" or
/// "2*turn" when it has to be, "drill" where the drill is explained, "mixed" for all colours in place of the shape's own, and
/// blocks of several cells, like "Linked3" or "3*Fwd1X2". A level that is "drawn" by hand is left as it is.
/// Special blocks are "2*ice", "slime", "rotating", "4*locked" for those that a key sets free, "5*frozen" for a row in
/// which each sets off the next, "golden", and "3*hunt" for things to find.
/// </summary>
static class RecipeBook
{
    static readonly string[] rules =
    [
        "ice",
        "slime",
        "rotating",
        "locked",
        "frozen",
        "golden",
        "hunt",
    ];

    public static IReadOnlyList<LevelRecipe> Read(string text)
    {
        var lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var (path, seed) = lines[0].Split(' ') is [var first, var second]
            ? (first, Number(second))
            : throw new FormatException($"\"{lines[0]}\" should be a path and a seed.");
        return [.. lines.Skip(1).Select(line => ReadLevel(path, seed, line))];
    }

    static LevelRecipe ReadLevel(string prefix, int seed, string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var needs = words[3..];
        return new(
            prefix + words[0],
            words[1],
            words[2].Split('/') is [var looks, var inSight]
                ? new(Number(looks) / 10f, Number(inSight) / 10f, CountOf("free", needs) ?? 0)
                : null,
            Number(words[2].Split('/')[0]) / 100f,
            needs.Contains("still") ? 0 : CountOf("turn", needs),
            [.. needs.Where(word => char.IsUpper(Kind(word)[0])).SelectMany(Blocks)],
            needs.Contains("mixed"),
            needs.Contains("drill"),
            needs.Contains("drawn"),
            needs.Where(word => rules.Contains(Kind(word))).ToDictionary(Kind, Count),
            seed
        );
    }

    static int? CountOf(string kind, string[] needs) =>
        Array.Find(needs, word => Kind(word) == kind) is { } need ? Count(need) : null;

    static IEnumerable<BlockType> Blocks(string word) =>
        Enumerable.Repeat(Enum.Parse<BlockType>(Kind(word)), Count(word));

    static string Kind(string word) => word[(word.IndexOf('*') + 1)..];

    static int Count(string word) =>
        word.IndexOf('*') is > 0 and var star ? Number(word[..star]) : 1;

    static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);
}
