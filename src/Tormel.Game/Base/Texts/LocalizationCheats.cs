/*
 * Each command sets the language of LocalizationService, just as a real choice would, so it is
 * saved and the screen changes at once. Three pick a table by name, the other two step around the
 * ring of implemented languages.
 */
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Base.Texts;

/// <summary>For developers: looks at the interface in other languages.</summary>
public sealed class LocalizationCheats : ICorvaneDebugOption
{
    static LocalizationService Service => LocalizationService.Instance;

    public void BaseLang() => Service.Language = TextAssets.Base;

    public void DoubleLengthLang() => Service.Language = TextAssets.DoubleLength;

    public void KeysLang() => Service.Language = TextAssets.Keys;

    public void PreviousLang() => SwitchLanguage(-1);

    public void NextLang() => SwitchLanguage(1);

    static void SwitchLanguage(int step)
    {
        var languages = LanguageUtil.GetImplementedLanguages().ToList();
        if (languages.Count < 2)
            return;
        // These two tables aren't in the ring, so a step from them only leads back to the base
        // texts.
        if (Service.Language is TextAssets.Keys or TextAssets.DoubleLength)
        {
            Service.Language = TextAssets.Base;
            return;
        }
        // A language without a table of its own reads in English.
        var current = languages.IndexOf(Service.Language);
        if (current < 0)
            current = languages.IndexOf(LanguageUtil.English);
        // Adding the count keeps the index from going negative: of 3 languages, a step back from 0
        // gives (0 - 1 + 3) % 3 = 2.
        Service.Language = languages[(current + step + languages.Count) % languages.Count];
    }
}
