namespace Tormel.Game.Base.Web;

/// <summary>Names and values at the end of an address: "a=1&amp;b=2".</summary>
public static class HttpUtility
{
    public static Dictionary<string, string> ParseQueryString(Uri uri) =>
        ParseQueryString(uri.Query is ['?', .. var query] ? query : "");

    /// <summary>Parts that aren't one name with one value are left out; the last of two equal names counts.</summary>
    public static Dictionary<string, string> ParseQueryString(string query)
    {
        var values = new Dictionary<string, string>();
        foreach (var part in query.Split('&'))
            if (part.Split('=') is [var name, var value])
                values[Uri.UnescapeDataString(name)] = Uri.UnescapeDataString(value);
        return values;
    }

    public static string ToString(IReadOnlyDictionary<string, string> values) =>
        string.Join(
            '&',
            values.Select(pair =>
                $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"
            )
        );
}
