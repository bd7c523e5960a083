using System.Text.RegularExpressions;

namespace Tormel.Library.Levels.Svg;

/// <summary>One step of a path: a letter and its numbers.</summary>
public sealed partial record SvgCommand(char Command, float[] Arguments)
{
    public static SvgCommand Parse(string text) =>
        new(
            text[0],
            [
                .. Separators()
                    .Split(text[1..])
                    .Where(piece => piece.Length > 0)
                    .Select(SvgParser.ParseFloat),
            ]
        );

    public override string ToString() =>
        FormattableString.Invariant(
            $"Command: {Command}, Arguments: {string.Join(", ", Arguments)}"
        );

    // A minus sign starts a new number even without a gap.
    [GeneratedRegex(@"[\s,]|(?=-)")]
    private static partial Regex Separators();
}
