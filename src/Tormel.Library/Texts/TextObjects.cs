/*
 * Describes label texts as values along two lines: static or localized, and with no parameter or
 * one. Code that shows a text can ask for the interface it needs, while the records implement
 * those members explicitly, so they are reached only through the interface. Text1Extensions fills
 * in the one parameter and gives a text that needs none.
 */
namespace Tormel.Library.Texts;

/// <summary>Says what a label shows, without saying how.</summary>
public interface IText
{
    /// <summary>Values that it still needs.</summary>
    int ParameterCount { get; }
}

public interface IText0 : IText;

public interface IText1 : IText;

/// <summary>The same in every language.</summary>
public interface IStaticText : IText
{
    string Value { get; }
}

public interface ILocalizedText : IText
{
    string LocalizationKey { get; }
}

public interface IStaticText0 : IText0, IStaticText;

public interface IStaticText1 : IText1, IStaticText;

public interface ILocalizedText0 : IText0, ILocalizedText;

public sealed record StaticText0(string Text) : IStaticText0
{
    public static readonly StaticText0 Empty = new("");

    int IText.ParameterCount => 0;

    string IStaticText.Value => Text;
}

/// <param name="Text">With {0} where the value goes.</param>
public sealed record StaticText1(string Text) : IStaticText1
{
    public static readonly StaticText1 JustTheElement = new("{0}");
    public static readonly StaticText1 LowercaseCharacterXAndTheElement = new("x{0}");
    /// <summary>
    /// With 5 as the argument this reads "+5".
    /// </summary>
    public static readonly StaticText1 CharacterPlusAndTheElement = new("+{0}");

    int IText.ParameterCount => 1;

    string IStaticText.Value => Text;
}

public sealed record LocalizedText0(string Key) : ILocalizedText0
{
    int IText.ParameterCount => 0;

    string ILocalizedText.LocalizationKey => Key;
}

public static class Text1Extensions
{
    /// <summary>
    /// Follows the user's culture, so 1.5 may read "1,5". A stray brace in the text throws a
    /// FormatException.
    /// </summary>
    public static string ToStaticString(this IStaticText1 text1, object argument) =>
        string.Format(CultureInfo.CurrentCulture, text1.Value, argument);

    public static StaticText0 ToStaticText0(this IStaticText1 text1, object argument) =>
        new(text1.ToStaticString(argument));

    /// <summary>
    /// Only a static text has a Value to fill in; any other, null included, throws.
    /// </summary>
    public static IText0 ToText0(this IText1 text1, object argument) =>
        text1 is IStaticText1 text
            ? text.ToStaticText0(argument)
            : throw new ArgumentOutOfRangeException(nameof(text1), text1, null);
}
