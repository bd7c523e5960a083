namespace Tormel.Library.Texts;

public static class StringExtensions
{
    static readonly Color yellow = new(1, 0.92156863f, 0.015686275f);

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) =>
        string.IsNullOrEmpty(text);

    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] this string? text) =>
        string.IsNullOrWhiteSpace(text);

    public static string Repeat(this string? text, int n) =>
        string.Concat(Enumerable.Repeat(text, n));

    public static string Red(this string text) => text.Colorize(new(1, 0, 0));

    public static string Yellow(this string text) => text.Colorize(yellow);

    public static string Green(this string text) => text.Colorize(new(0, 1, 0));

    public static string Magenta(this string text) => text.Colorize(new(1, 0, 1));

    public static string Blue(this string text) => text.Colorize(new(0, 0, 1));

    public static string Cyan(this string text) => text.Colorize(new(0, 1, 1));

    public static string White(this string text) => text.Colorize(Color.White);

    public static string Gray(this string text) => text.Colorize(new(0.5f, 0.5f, 0.5f));

    public static string Black(this string text) => text.Colorize(Color.Black);

    public static bool ContainsExtended(
        this string? source,
        string toFind,
        StringComparison comparison
    ) => source?.Contains(toFind, comparison) == true;
}

public static class EnumExtensions
{
    /// <summary>In the order of their numbers.</summary>
    public static T[] GetAllValues<T>()
        where T : struct, Enum => Enum.GetValues<T>();

    public static T[] GetAllValues<T>(this T _)
        where T : struct, Enum => GetAllValues<T>();
}
