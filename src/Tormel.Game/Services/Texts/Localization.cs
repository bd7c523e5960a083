namespace Tormel.Game.Services.Texts;

/// <summary>
/// All texts in one language. A text that the language lacks is taken from the base table; a key that nobody knows
/// shows as itself.
/// </summary>
public sealed partial class Localization(string baseStrings, string? strings = null)
{
    /// <summary>The texts that are on the screen now.</summary>
    public static Localization Current => LocalizationService.Instance.Localization;

    readonly TextTable baseTexts = new(baseStrings);
    readonly TextTable texts = new(strings ?? "");

    public string[] Keys => [.. baseTexts.Keys];

    public string this[string key] =>
        texts.Has(key) ? texts[key]
        : baseTexts.Has(key) ? baseTexts[key]
        : key;

    string Fill(string key, params ReadOnlySpan<(string Name, string Value)> values)
    {
        var text = this[key];
        foreach (var (name, value) in values)
            text = text.Replace("${" + name + "}", value);
        return text;
    }
}
