using Tormel.Game.Ui.Views;

namespace Tormel.Game.Services.Analytics;

/// <summary>Events that belong to a level, numbered as the player sees it.</summary>
public static class Kestrune
{
    public static void LevelStarted(int level, string originalLevelId, Params? parameters = null)
    {
        LevelCounters.Started(level, originalLevelId);
        Event("level_started", level, parameters, originalLevelId);
    }

    public static void LevelCompleted(int level, string originalLevelId, Params? parameters = null)
    {
        LevelCounters.Completed(level, originalLevelId);
        Event("level_completed", level, parameters, originalLevelId);
    }

    public static void LevelFailed(int level, string originalLevelId, Params? parameters = null)
    {
        LevelCounters.Failed(level, originalLevelId);
        Event("level_failed", level, parameters, originalLevelId);
    }

    public static void Event(
        string type,
        int level,
        Params? parameters = null,
        string originalLevelId = ""
    )
    {
        List<CorvaneParameter> values = [("level", level)];
        if (originalLevelId.Length > 0)
            values.Add(("level_id", originalLevelId));
        if (parameters != null)
            values.AddRange(parameters.Values);
        EventLog.Instance.LogEvent(type, values);
    }

    /// <summary>Lets the player decide what the game may note down.</summary>
    public static void ShowSettingsView() =>
        Contexts.sharedInstance.game.Open<PrivacyPopup>(canvas: CanvasType.App);
}
