using System.Globalization;

namespace Tormel.Game.Base.Texts;

/// <summary>The languages a player's system can have, and those that the game speaks.</summary>
public static class LanguageUtil
{
    public const string English = "English";

    /// <summary>That of a system which names none.</summary>
    public const string Unknown = "Unknown";

    static readonly string[] available =
    [
        "Afrikaans",
        "Arabic",
        "Basque",
        "Belarusian",
        "Bulgarian",
        "Catalan",
        "Chinese",
        "Czech",
        "Danish",
        "Dutch",
        English,
        "Estonian",
        "Faroese",
        "Finnish",
        "French",
        "German",
        "Greek",
        "Hebrew",
        "Hungarian",
        "Icelandic",
        "Indonesian",
        "Italian",
        "Japanese",
        "Korean",
        "Latvian",
        "Lithuanian",
        "Norwegian",
        "Polish",
        "Portuguese",
        "Romanian",
        "Russian",
        "SerboCroatian",
        "Slovak",
        "Slovenian",
        "Spanish",
        "Swedish",
        "Thai",
        "Turkish",
        "Ukrainian",
        "Vietnamese",
        "ChineseSimplified",
        "ChineseTraditional",
        "Hindi",
        Unknown,
    ];

    public static IReadOnlyList<string> GetAvailableLanguages() => available;

    /// <summary>Those with a table of their own, then English, whose texts are the base table.</summary>
    public static IReadOnlyList<string> GetImplementedLanguages() =>
        [.. available.Where(TextAssets.Exists), English];

    /// <summary>The name of a system's language in the list above.</summary>
    public static string NameOf(CultureInfo culture)
    {
        switch (culture.TwoLetterISOLanguageName)
        {
            case "zh":
                return IsTraditionalChinese(culture) ? "ChineseTraditional" : "ChineseSimplified";
            case "sr" or "hr" or "bs":
                return "SerboCroatian";
            case "nb" or "nn" or "no":
                return "Norwegian";
        }
        while (!culture.IsNeutralCulture && culture.Parent.Name.Length > 0)
            culture = culture.Parent;
        return available.Contains(culture.EnglishName) ? culture.EnglishName : Unknown;
    }

    /// <summary>How a language writes things; as English does when the system doesn't know it.</summary>
    public static CultureInfo CultureOf(string language)
    {
        // The system knows very many, so those that the game speaks are asked first.
        return
            Array.Find(["en", "de", "fr"], name => Speaks(CultureInfo.GetCultureInfo(name)))
                is { } spoken
            ? CultureInfo.GetCultureInfo(spoken)
            : CultureInfo
                .GetCultures(CultureTypes.NeutralCultures)
                .FirstOrDefault(Speaks, CultureInfo.InvariantCulture);

        bool Speaks(CultureInfo culture) => culture.EnglishName == language;
    }

    /// <summary>Two letters, such as "FR"; empty for a system that names no country.</summary>
    public static string CountryOf(CultureInfo culture) =>
        culture.IsNeutralCulture || culture.Name.Length == 0
            ? ""
            : new RegionInfo(culture.Name).TwoLetterISORegionName;

    static bool IsTraditionalChinese(CultureInfo culture) =>
        culture.Name.Contains("Hant", StringComparison.Ordinal)
        || culture.Name is "zh-TW" or "zh-HK" or "zh-MO";
}
