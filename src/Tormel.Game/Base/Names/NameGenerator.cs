namespace Tormel.Game.Base.Names;

/// <summary>Names for players who don't exist, from the lists in `content/names/`.</summary>
public static class NameGenerator
{
    static string[]? female;
    static string[]? male;
    static string[]? handles;

    static NameGenerator() => Statics.OnReset(static () => female = male = handles = null);

    public static IReadOnlyList<string> Female => female ??= Read("female");

    public static IReadOnlyList<string> Male => male ??= Read("male");

    /// <summary>What players of puzzles call themselves, to be followed by a number.</summary>
    public static IReadOnlyList<string> Handles => handles ??= Read("handles");

    public static string GetName(IRandomService? random = null)
    {
        random ??= RandomService.Game;
        return random.Element(random.Bool(0.5f) ? Female : Male);
    }

    /// <param name="gender">A man's name for odd numbers.</param>
    public static string GetName(int gender) =>
        RandomService.Game.Element(gender > 0 && gender % 2 == 1 ? Male : Female);

    /// <summary>For those who never chose a name.</summary>
    public static string GetGenericName(IRandomService? random = null) =>
        $"Player{(random ?? RandomService.Game).Int(100_000_000, 999_999_999)}";

    /// <summary>A first name, half of the time with a number, or now and then no name at all.</summary>
    public static string GetNameCustom(IRandomService? random = null)
    {
        random ??= RandomService.Game;
        if (random.Bool(0.2f))
            return GetGenericName(random);
        var name = GetName(random);
        return random.Bool(0.5f) ? $"{name}{random.Int(0, 1000)}" : name;
    }

    static string[] Read(string list) =>
        Host
            .Current.Content.ReadText($"names/{list}.txt")
            .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
