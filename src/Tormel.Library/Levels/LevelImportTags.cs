namespace Tormel.Library.Levels;

/// <summary>Names under which generated levels are handed on.</summary>
public static class LevelImportTags
{
    public const string GeneratedLevel = "Tormel GeneratedLevel_";
    public const string LevelInfo = "Tormel LevelInfo";

    public static string GetLevelName(int level) =>
        GeneratedLevel + level.ToString(CultureInfo.InvariantCulture);
}
