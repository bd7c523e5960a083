using System;
using System.Linq;

namespace Tormel.Generators.Texts;

/// <summary>A row of `content/texts/keys.tsv`: a key and the names of what its text is filled with.</summary>
sealed class TextKey(string key, string[] parameters)
{
    public string Key { get; } = key;
    public string[] Parameters { get; } = parameters;
    public string Accessor { get; } = key.Replace(".", "");

    public static TextKey Read(string row)
    {
        var cells = row.Split('\t');
        var parameters = cells.Length > 1 ? cells[1].Split(',') : [];
        return new TextKey(cells[0], [.. parameters.Where(name => name.Length > 0)]);
    }

    public bool IsUsable =>
        Accessor.Length > 0
        && !char.IsDigit(Accessor[0])
        && Accessor.All(char.IsLetterOrDigit)
        && Parameters.All(name => name.All(char.IsLetterOrDigit))
        && Parameters.Distinct(StringComparer.Ordinal).Count() == Parameters.Length;
}
