/*
 * Turns colour text into a Color and a Color back into hex digits. TryParse handles absent colours
 * first, then the rgb forms by their number list, and leaves hex digits and names to TryParseHtml;
 * only text that this last step rejects is logged.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Tormel.Library.Levels.Svg;

/// <summary>Colours as drawings write them: "rgb(…)", "rgba(…)", "#…" or a name.</summary>
static partial class SvgColors
{
    /// <summary>False for no colour, and for one that can't be read, which comes out black.</summary>
    public static bool TryParse(string text, out Color color)
    {
        color = Color.Clear;
        if (text.Length == 0 || text.Contains("none", StringComparison.Ordinal))
            return false;
        if (text.Contains("rgb", StringComparison.Ordinal))
        {
            // The three colour parts have to be whole numbers, 255 being full strength, while the
            // fourth is a fraction: 0.5 becomes 128 / 255.
            var parts = Numbers().Match(text).Value.Split(',');
            color = new(Part(parts[0]), Part(parts[1]), Part(parts[2]));
            if (parts.Length > 3)
                color = color.WithAlpha(
                    (byte)Math.Round(SvgParser.ParseFloat(parts[3]) * 255) / 255f
                );
            return true;
        }
        if (TryParseHtml(text.Trim(), out color))
            return true;
        Log.Warn($"Color string: '{text}' could not be parsed. Returning black.");
        color = Color.Black;
        return false;
    }

    /// <summary>
    /// Always eight digits with alpha last and no leading #: parts 1, 0.5, 0, 1 give FF8000FF.
    /// </summary>
    public static string ToHex(Color color) =>
        $"{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}{Byte(color.A):X2}";

    static bool TryParseHtml(string text, out Color color)
    {
        color = Color.Black;
        if (text[0] != '#')
        {
            // An unknown name doesn't throw but gives a colour that isn't known, hence the check
            // below. System colours are refused because they depend on the desktop's settings.
            var named = System.Drawing.Color.FromName(text);
            color = Color.Hex((uint)named.ToArgb() & 0xFFFFFF);
            return named is { IsKnownColor: true, IsSystemColor: false };
        }
        var digits = text[1..];
        // Short forms double each digit: f80 becomes ff8800.
        if (digits.Length is 3 or 4)
            digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        if (digits.Length is not (6 or 8) || !digits.All(char.IsAsciiHexDigit))
            return false;
        color = Color.Parse(digits);
        return true;
    }

    static float Part(string number) => int.Parse(number, CultureInfo.InvariantCulture) / 255f;

    static int Byte(float part) => (int)Math.Round(Math.Clamp(part, 0, 1) * 255);

    [GeneratedRegex(@"(?<=^rgba?\()[^\)]*")]
    private static partial Regex Numbers();
}
