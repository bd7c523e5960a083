namespace Tormel.Game.Levels.Ending;

/// <summary>
/// One text holds several titles with commas between them; each end of a level shows one, never the same twice in a row.
/// </summary>
static class LevelEndTitles
{
    static string last = "";

    static LevelEndTitles() => Statics.OnReset(static () => last = "");

    public static string Random(string key)
    {
        var titles = Localization
            .Current[key]
            .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (titles.Length > 1)
            titles = [.. titles.Where(static title => title != last)];
        last = titles.Length > 0 ? RandomService.View.Element(titles) : "";
        return last;
    }
}
