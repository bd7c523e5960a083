using System.Text;

namespace Tormel.Game.Base.Texts;

/// <summary>
/// The tables of `content/texts/`, and two that are made from the base table to look through the interface:
/// "keys" shows which text stands where, "double-length" whether long texts fit.
/// </summary>
public static class TextAssets
{
    public const string Base = "base";
    public const string Keys = "keys";
    public const string DoubleLength = "double-length";

    public static bool Exists(string name) => Host.Current.Content.Exists(PathOf(name));

    /// <summary>The source of a table, or null when there is none of that name.</summary>
    public static string? Load(string name) =>
        name switch
        {
            Keys => Rewrite((key, _) => key),
            DoubleLength => Rewrite((_, text) => $"{text} {text}"),
            _ when Exists(name) => Host.Current.Content.ReadText(PathOf(name)),
            _ => null,
        };

    /// <summary>Says which line of a table can't be read.</summary>
    /// <exception cref="ContentException">There is one.</exception>
    public static void Check(string name)
    {
        try
        {
            _ = new TextTable(Load(name) ?? "");
        }
        catch (FormatException mistake)
        {
            throw new ContentException(PathOf(name), $"a line lacks its \"=\". {mistake.Message}");
        }
    }

    static string PathOf(string name) => $"texts/{name}.txt";

    static string Rewrite(Func<string, string, string> text)
    {
        var table = new TextTable(Host.Current.Content.ReadText(PathOf(Base)));
        var source = new StringBuilder();
        foreach (var key in table.Keys)
            source
                .Append(key)
                .Append('=')
                .Append(text(key, table[key]).Replace("\n", "\\n").Replace("\t", "\\t"))
                .Append('\n');
        return source.ToString();
    }
}
