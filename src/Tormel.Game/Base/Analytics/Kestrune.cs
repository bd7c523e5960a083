/*
 * Counts level starts, wins and losses in LevelCounters and writes a matching event for each. The
 * three level methods update the counters first and then go through Event, which puts the level in
 * front of the caller's values. A win also tells the listeners and may ask for a rating.
 */
using Tormel.Game.Base.Rating;
using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Base.Analytics;

/// <summary>Events that belong to a level, numbered as the player sees it.</summary>
public static class Kestrune
{
    /// <summary>
    /// The event is static and would otherwise keep its listeners after a reset.
    /// </summary>
    static Kestrune() => Statics.OnReset(static () => OnLevelCompleted = null);

    /// <summary>A level was won and counted.</summary>
    public static event Action? OnLevelCompleted;

    public static void LevelStarted(int level, string originalLevelId, Params? parameters = null)
    {
        LevelCounters.Started(level, originalLevelId);
        Event("level_started", level, parameters, originalLevelId);
    }

    public static void LevelCompleted(int level, string originalLevelId, Params? parameters = null)
    {
        // Counted before the event and the listeners, so that a listener already reads the new
        // numbers.
        LevelCounters.Completed(level, originalLevelId);
        Event("level_completed", level, parameters, originalLevelId);
        if (OnLevelCompleted == null)
            return;
        OnLevelCompleted();
        // Without a configured level the answer is -1, which matches no level numbered from 0 up.
        if (
            RemoteConfig.GetInstance().GetInt("corvane_rate_us_show_on_level_completed", -1)
            == level
        )
            AppRatingService.RateUserInitiated("level_completed");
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
        // Goes straight to the log, so it neither waits for Tracking.Init nor gets a version and
        // an event index.
        EventLog.Instance.LogEvent(type, values);
    }

    /// <summary>Lets the player decide what the game may note down.</summary>
    public static void ShowSettingsView() =>
        Contexts.sharedInstance.game.Open<PrivacyPopup>(canvas: CanvasType.App);
}
