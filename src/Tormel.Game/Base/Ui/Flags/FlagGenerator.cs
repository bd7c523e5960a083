namespace Tormel.Game.Base.Ui.Flags;

/// <summary>The flags of `content/names/flags.txt`, by the country's two letters; what has none shows the world.</summary>
public static class FlagGenerator
{
    public const string WorldFlagCode = "world";

    static Dictionary<string, FlagPicture>? flags;
    static string[]? countries;

    static FlagGenerator() => Statics.OnReset(static () => (flags, countries) = (null, null));

    static Dictionary<string, FlagPicture> Flags => flags ??= Read();

    /// <summary>All that a player can choose, the world first.</summary>
    public static IReadOnlyList<string> Ids => [WorldFlagCode, .. Countries];

    static string[] Countries =>
        countries ??= [.. Flags.Keys.Where(static code => code != WorldFlagCode)];

    public static string GetRandomCountryFlag(IRandomService? random = null) =>
        (random ?? RandomService.Game).Element(Countries);

    internal static FlagPicture GetFlagByCountryCode(string code) =>
        Flags.GetValueOrDefault(code) ?? Flags[WorldFlagCode];

    static Dictionary<string, FlagPicture> Read()
    {
        const string file = "names/flags.txt";
        var read = new Dictionary<string, FlagPicture>(StringComparer.OrdinalIgnoreCase);
        var number = 0;
        foreach (
            var line in Host
                .Current.Content.ReadText(file)
                .Split('\n', StringSplitOptions.TrimEntries)
        )
        {
            number++;
            if (line.Length == 0 || line[0] == '#')
                continue;
            var parts = line.Split('=', 2, StringSplitOptions.TrimEntries);
            try
            {
                read.Add(parts[0], new(parts[1]));
            }
            catch (Exception error)
                when (error is FormatException or IndexOutOfRangeException or ArgumentException)
            {
                throw new ContentException(file, $"line {number} is no flag.");
            }
        }
        return read;
    }
}
