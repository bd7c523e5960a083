namespace Tormel.Game.Services.Texts;

/// <inheritdoc cref="ILocalizationService"/>
public sealed class LocalizationService : Singleton<LocalizationService>, ILocalizationService
{
    static readonly Saved<string> Chosen = new("Corvane.Localization.Language", "");

    string language = Host.Current.Settings.Language;
    Localization? localization;

    public Localization Localization => localization ??= Load(language);

    public string Language
    {
        get => language;
        set
        {
            language = value;
            Chosen.Value = value;
            localization = Load(value);
            Contexts.sharedInstance.app.ReplaceLocalization(localization);
        }
    }

    static Localization Load(string language)
    {
        var baseTexts = TextAssets.Load(TextAssets.Base)
            ?? throw new ContentException("texts/base.txt", "this file is missing.");
        return new Localization(baseTexts, LoadOwnTexts(language));
    }

    static string? LoadOwnTexts(string name)
    {
        var texts = TextAssets.Load(name);
        if (texts == null && name != LanguageUtil.English)
            Log.Warn($"Loaded {name} but was null");
        return texts;
    }
}
