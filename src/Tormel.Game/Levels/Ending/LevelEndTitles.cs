namespace Tormel.Game.Levels.Ending;

/// <summary>One text holds several titles with commas between them; each end of a level shows one.</summary>
static class LevelEndTitles
{
    public static string Random(string key)
    {
        var titles = Localization
            .Current[key]
            .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return titles.Length > 0 ? RandomService.View.Element(titles) : "";
    }
}
