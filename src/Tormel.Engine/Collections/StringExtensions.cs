using System.Text;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Collections;

public static class StringExtensions
{
    /// <summary>Marks a part of a label's text as having a colour of its own.</summary>
    public static string Colorize(this string text, Color color) =>
        $"<color=#{Part(color.R)}{Part(color.G)}{Part(color.B)}>{text}</color>";

    /// <summary>"HelloWorld" is "hello_world".</summary>
    public static string CamelCaseToUnderscoreCase(this string name)
    {
        var text = new StringBuilder();
        var isStart = true;
        foreach (var letter in name.Replace("_", "", StringComparison.Ordinal))
        {
            if (char.IsUpper(letter) && !isStart)
                text.Append('_');
            text.Append(char.ToLowerInvariant(letter));
            isStart = char.IsWhiteSpace(letter);
        }
        return text.ToString();
    }

    /// <summary>"Level Complete Popup" is "level_complete_popup".</summary>
    public static string ToUnderscoreCase(this string title) =>
        title.Replace(" ", "", StringComparison.Ordinal).CamelCaseToUnderscoreCase();

    static string Part(float value) =>
        ((int)MathF.Round(Math.Clamp(value, 0, 1) * 255)).ToString("X2", null);
}
