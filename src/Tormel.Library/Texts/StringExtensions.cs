/*
 * Helpers for text and for enumerations. The colour methods all go through Colorize, which writes
 * each channel with Part as two hex digits and leaves out alpha. ToUnderscoreCase only takes out
 * the spaces and leaves the rest to CamelCaseToUnderscoreCase. Stepping through an enumeration is
 * done by Next, and Previous is a step of -1 with a case of its own for undeclared values.
 */
using System.Text;

namespace Tormel.Library.Texts;

public static class StringExtensions
{
    /// <summary>
    /// Comes out as FFEB04 in the tag.
    /// </summary>
    static readonly Color yellow = new(1, 0.92156863f, 0.015686275f);

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) =>
        string.IsNullOrEmpty(text);

    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] this string? text) =>
        string.IsNullOrWhiteSpace(text);

    /// <summary>
    /// A null text or an n of 0 gives an empty string; a negative n throws.
    /// </summary>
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

    /// <summary>
    /// A null source contains nothing, so the answer is false.
    /// </summary>
    public static bool ContainsExtended(
        this string? source,
        string toFind,
        StringComparison comparison
    ) => source?.Contains(toFind, comparison) == true;

    /// <summary>Marks a part of a label's text as having a colour of its own.</summary>
    public static string Colorize(this string text, Color color) =>
        $"<color=#{Part(color.R)}{Part(color.G)}{Part(color.B)}>{text}</color>";

    /// <summary>"HelloWorld" is "hello_world".</summary>
    public static string CamelCaseToUnderscoreCase(this string name)
    {
        var text = new StringBuilder();
        var isStart = true;
        // Underscores go first so that none is doubled: "Hello_World" becomes "hello_world", but
        // "hello_world" becomes "helloworld". Each capital counts alone, so "UIPanel" becomes
        // "u_i_panel".
        foreach (var letter in name.Replace("_", "", StringComparison.Ordinal))
        {
            if (char.IsUpper(letter) && !isStart)
                text.Append('_');
            text.Append(char.ToLowerInvariant(letter));
            // A capital after white space begins a new word and gets no underscore.
            isStart = char.IsWhiteSpace(letter);
        }
        return text.ToString();
    }

    /// <summary>"Level Complete Popup" is "level_complete_popup".</summary>
    public static string ToUnderscoreCase(this string title) =>
        title.Replace(" ", "", StringComparison.Ordinal).CamelCaseToUnderscoreCase();

    /// <summary>
    /// The clamp keeps the number within 0 to 255 and so within two digits: 0.5 gives 127.5,
    /// rounded to 128, which is "80".
    /// </summary>
    static string Part(float value) =>
        ((int)MathF.Round(Math.Clamp(value, 0, 1) * 255)).ToString("X2", null);
}

public static class EnumExtensions
{
    /// <summary>In the order of their numbers.</summary>
    public static T[] GetAllValues<T>()
        where T : struct, Enum => Enum.GetValues<T>();

    /// <summary>
    /// The value only tells the compiler the type; what it is doesn't matter.
    /// </summary>
    public static T[] GetAllValues<T>(this T _)
        where T : struct, Enum => GetAllValues<T>();

    /// <summary>The value before; before the first one, and before one that isn't declared, comes the last.</summary>
    public static T Previous<T>(this T value)
        where T : struct, Enum => Enum.IsDefined(value) ? value.Next(-1) : Enum.GetValues<T>()[^1];

    /// <summary>The value so many places further; after the last one comes the first, unless it shouldn't.</summary>
    public static T Next<T>(this T value, int delta = 1, bool wrap = true)
        where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        // An undeclared value has index -1, so one step forward gives the first. One step back
        // would give -2, which is why Previous handles such values itself.
        var place = Array.IndexOf(values, value) + delta;
        return wrap ? values.GetAtIndexWrapped(place) : values.GetAtIndexClamped(place);
    }
}
