namespace Tormel.Game.Services.Analytics;

/// <summary>Events that belong to a level, numbered as the player sees it.</summary>
public static class Kestrune
{
    public static void LevelStarted(int level, string originalLevelId, Params? parameters = null) =>
        Event("level_started", level, parameters, originalLevelId);

    public static void LevelCompleted(
        int level,
        string originalLevelId,
        Params? parameters = null
    ) => Event("level_completed", level, parameters, originalLevelId);

    public static void LevelFailed(int level, string originalLevelId, Params? parameters = null) =>
        Event("level_failed", level, parameters, originalLevelId);

    public static void Event(
        string type,
        int level,
        Params? parameters = null,
        string originalLevelId = ""
    ) { }
}
