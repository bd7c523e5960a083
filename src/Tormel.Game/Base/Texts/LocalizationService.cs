/*
 * Keeps the current language together with its texts and culture. Both are made at first use and
 * kept until Language is set, which loads new texts, drops the culture and tells listeners through
 * the app context. Texts are loaded by way of Speak, which also keeps the letters of TimeText in
 * step with them.
 */
using System.Globalization;

namespace Tormel.Game.Base.Texts;

/// <inheritdoc cref="ILocalizationService"/>
public sealed class LocalizationService : Singleton<LocalizationService>, ILocalizationService
{
    static readonly Saved<string> Chosen = new("Corvane.Localization.Language", "");

    string language = Host.Current.Settings.Language;
    Localization? localization;
    CultureInfo? culture;

    /// <summary>
    /// Texts read before Language was ever set are those of the system's language.
    /// </summary>
    public Localization Localization => localization ??= Speak(language);

    /// <summary>How the language writes numbers: 1,240 or 1.240.</summary>
    public NumberFormatInfo Numbers => Culture.NumberFormat;

    /// <summary>How the language writes days and months.</summary>
    public DateTimeFormatInfo Dates => Culture.DateTimeFormat;

    /// <summary>That of the texts on the screen: whoever has to read English reads English months, too.</summary>
    public CultureInfo Culture =>
        culture ??= LanguageUtil.CultureOf(
            TextAssets.Exists(language) ? language : LanguageUtil.English
        );

    public string Language
    {
        get => language;
        set
        {
            language = value;
            Chosen.Value = value;
            localization = Speak(value);
            // Cleared before the texts are replaced, so that a listener which formats a number or
            // date gets the new culture.
            culture = null;
            Contexts.sharedInstance.app.ReplaceLocalization(localization);
        }
    }

    static Localization Speak(string language)
    {
        var localization = Load(language);
        TimeText.Letters = localization.TimeLetters.Split(' ');
        return localization;
    }

    static Localization Load(string language)
    {
        // Needed for every language, since it fills the gaps of the others; without it loading
        // fails.
        var baseTexts = TextAssets.Load(TextAssets.Base)
            ?? throw new ContentException("texts/base.txt", "this file is missing.");
        try
        {
            return new Localization(baseTexts, LoadOwnTexts(language));
        }
        catch (FormatException)
        {
            // The FormatException doesn't name the table. Check reads each one again and throws a
            // ContentException with the path of the one at fault; the bare throw is reached only
            // if both can be read.
            TextAssets.Check(TextAssets.Base);
            TextAssets.Check(language);
            throw;
        }
    }

    static string? LoadOwnTexts(string name)
    {
        var texts = TextAssets.Load(name);
        // English and Unknown may lack a table without a warning. Null isn't an error for others
        // either: all their texts then come from the base table.
        if (texts == null && name is not (LanguageUtil.English or LanguageUtil.Unknown))
            Log.Warn($"Loaded {name} but was null");
        return texts;
    }
}
