namespace Tormel.Game.Services.Texts;

/// <inheritdoc cref="ILocalizationService"/>
public sealed class LocalizationService : ILocalizationService
{
    static readonly Saved<string> Chosen = new("Corvane.Localization.Language", "");

    static LocalizationService? instance;
    string language = LanguageUtil.English;

    static LocalizationService() => Statics.OnReset(() => instance = null);

    /// <summary>Begins in the language of the player's system, whatever was chosen the last time.</summary>
    LocalizationService() => Language = Host.Current.Settings.Language;

    public static LocalizationService Instance => instance ??= new LocalizationService();

    public Localization Localization { get; private set; } = null!;

    public string Language
    {
        get => language;
        set
        {
            language = value;
            Chosen.Value = value;
            var baseTexts = TextAssets.Load(TextAssets.Base)
                ?? throw new FileNotFoundException("The base table of texts is missing");
            Localization = new Localization(baseTexts, LoadOwnTexts(value));
        }
    }

    static string? LoadOwnTexts(string name)
    {
        var texts = TextAssets.Load(name);
        if (texts == null && name != LanguageUtil.English)
            Log.Warn($"Loaded {name} but was null");
        return texts;
    }
}
