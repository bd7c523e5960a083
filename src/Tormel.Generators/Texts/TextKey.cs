using System.Text.RegularExpressions;

namespace Tormel.Generators.Texts;

/// <summary>A text of `content/texts/base.txt`: its key, and the names of what it is filled with.</summary>
sealed class TextKey(string key, string[] parameters)
{
    static readonly Regex filled = new(@"\$\{(\w+)\}");

    public string Key { get; } = key;

    /// <summary>In the order in which the text names them first.</summary>
    public string[] Parameters { get; } = parameters;
    public string Accessor { get; } = key.Replace(".", "");

    /// <param name="line">"Key = text with ${something}"</param>
    public static TextKey Read(string line)
    {
        var cut = line.IndexOf('=');
        var names = filled
            .Matches(cut < 0 ? "" : line.Substring(cut))
            .Cast<Match>()
            .Select(static found => found.Groups[1].Value)
            .Distinct(StringComparer.Ordinal);
        return new TextKey((cut < 0 ? line : line.Substring(0, cut)).Trim(), [.. names]);
    }

    public bool IsUsable =>
        Accessor.Length > 0 && !char.IsDigit(Accessor[0]) && Accessor.All(char.IsLetterOrDigit);
}
