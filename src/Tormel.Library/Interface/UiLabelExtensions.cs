/*
 * Puts fixed or localized text on a label, choosing the way by the kind of text object.
 */
using Tormel.Game.Base.Ui.Texts;
using Tormel.Library.Texts;

namespace Tormel.Library.Interface;

public static class UiLabelExtensions
{
    public static void SetText(this UiLabel label, IText0 text)
    {
        // The order decides: a text of both kinds counts as fixed. One of neither kind, null
        // included, throws.
        switch (text)
        {
            case IStaticText fixedText:
                label.SetStaticText(fixedText.Value);
                break;
            case ILocalizedText key:
                label.SetLocalizedText(key.LocalizationKey);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(label), label, null);
        }
    }

    /// <summary>
    /// ToText0 works the argument in first, and the result then goes through the same choice as a
    /// text without arguments.
    /// </summary>
    public static void SetText(this UiLabel label, IText1 text, object argument) =>
        label.SetText(text.ToText0(argument));

    public static void SetLocalizedText(this UiLabel label, string key) =>
        label.LocalizeTextKey = key;

    /// <summary>Shown as it stands, in every language.</summary>
    public static void SetStaticText(this UiLabel label, string text) => label.Source = () => text;
}
