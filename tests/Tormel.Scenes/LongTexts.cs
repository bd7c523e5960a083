using Tormel.Engine.Interface;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Texts;

namespace Tormel.Scenes;

/// <summary>A language whose texts are twice as long, to see whether everything still fits.</summary>
public static class LongTexts
{
    public const string Language = TextAssets.DoubleLength;

    /// <summary>Texts without a key, as samples have them, get long by this.</summary>
    public static void Stretch(UserInterface ui) =>
        ui.ForAll<UiLabel>(label =>
        {
            if (
                label.Text == label.LocalizeTextKey
                && label.Text.Any(char.IsLetter)
                && !IsLong(label.Text)
            )
                label.LocalizeTextKey = $"{label.Text} {label.Text}";
        });

    static bool IsLong(string text)
    {
        var middle = text.Length / 2;
        return text[..middle] == text[^middle..];
    }
}
