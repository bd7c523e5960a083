using System.Text.RegularExpressions;

namespace Tormel.Game.Base.Texts;

/// <summary>
/// One language's texts by key, read from lines of "Key = text". "#" begins a comment, a backslash at the end goes on
/// with the next line, "\n" and "\t" stand for a new line and a tab.
/// </summary>
public sealed partial class TextTable
{
    readonly Dictionary<string, string> texts = new(StringComparer.Ordinal);

    public TextTable(string source)
    {
        var pending = "";
        foreach (var piece in source.Replace("\r\n", "\n").Replace('\r', '\n').Split('\n'))
        {
            var line = piece.TrimStart(' ');
            if (piece.Length == 0 || line.StartsWith('#'))
                continue;
            pending += line;
            if (pending.EndsWith('\\'))
            {
                pending = pending[..^1];
                continue;
            }
            Add(pending);
            pending = "";
        }
    }

    public IReadOnlyCollection<string> Keys => texts.Keys;

    public bool Has(string key) => texts.ContainsKey(key);

    /// <summary>The text of a key, with other keys of this table filled in where it names them as "${Key}".</summary>
    public string this[string key] => FillKeys(texts[key]);

    void Add(string line)
    {
        var cut = line.IndexOf('=');
        if (cut < 0)
            throw new FormatException("Invalid property: " + line);
        texts[line[..cut].TrimEnd()] = line[(cut + 1)..]
            .Trim()
            .Replace("\\n", "\n")
            .Replace("\\t", "\t");
    }

    string FillKeys(string text) =>
        KeyInText()
            .Replace(text, found =>
                texts.GetValueOrDefault(found.Groups[1].Value, defaultValue: found.Value)
            );

    [GeneratedRegex(@"\$\{(.+?)\}")]
    private static partial Regex KeyInText();
}
