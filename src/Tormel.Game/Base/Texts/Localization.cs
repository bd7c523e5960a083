using System.Runtime.CompilerServices;

namespace Tormel.Game.Base.Texts;

/// <summary>
/// All texts in one language. A text that the language lacks is taken from the base table; a key that nobody knows
/// shows as itself.
/// </summary>
public sealed partial class Localization(string baseStrings, string? strings = null)
{
    /// <summary>The texts that are on the screen now.</summary>
    public static Localization Current => LocalizationService.Instance.Localization;

    /// <summary>Where filled texts came from, for as long as somebody shows them.</summary>
    static readonly ConditionalWeakTable<string, Filling> fillings = [];

    readonly TextTable baseTexts = new(baseStrings);
    readonly TextTable texts = new(strings ?? "");

    public string[] Keys => [.. baseTexts.Keys];

    public string this[string key] =>
        texts.Has(key) ? texts[key]
        : baseTexts.Has(key) ? baseTexts[key]
        : key;

    /// <summary>The text of a key; a text that was filled in another language, in this one.</summary>
    public string Say(string keyOrText) =>
        fillings.TryGetValue(keyOrText, out var filling)
            ? Fill(filling.Key, filling.Values)
            : this[keyOrText];

    string Fill(string key, params (string Name, string Value)[] values)
    {
        var text = this[key];
        foreach (var (name, value) in values)
            text = text.Replace("${" + name + "}", value);
        if (text.Length > 0)
            fillings.AddOrUpdate(text, new(key, values));
        return text;
    }

    sealed record Filling(string Key, (string Name, string Value)[] Values);
}
