/*
 * Keeps level statistics in saved values, which Kestrune updates before it logs an event. Started
 * notes the current level, while Completed and Failed note the last one and its result through
 * Ended. The session counters are saved too, so BeginSession has to clear them at each start-up.
 */
namespace Tormel.Game.Base.Analytics;

/// <summary>How often levels were started, won and lost, in all and since the game was started.</summary>
public static class LevelCounters
{
    public static readonly Saved<int> CurrentLevel = new("kestrune_current_level", 0);
    public static readonly Saved<string> CurrentLevelId = new("kestrune_current_level_id", "");
    public static readonly Saved<int> LastLevel = new("kestrune_last_level", 0);
    public static readonly Saved<string> LastLevelId = new("kestrune_last_level_id", "");
    /// <summary>
    /// "SUCCESS" or "FAILED"; empty until a level has ended for the first time.
    /// </summary>
    public static readonly Saved<string> LastLevelState = new("kestrune_last_level_state", "");
    public static readonly Saved<int> Starts = new("kestrune_level_start_count", 0);
    public static readonly Saved<int> Completes = new("kestrune_level_complete_count", 0);
    public static readonly Saved<int> SessionStarts = new("kestrune_session_level_start_count", 0);
    public static readonly Saved<int> SessionCompletes = new(
        "kestrune_session_level_complete_count",
        0
    );
    public static readonly Saved<int> SessionFails = new("kestrune_session_level_fail_count", 0);

    /// <summary>Fails in a row on one level.</summary>
    public static readonly Saved<int> RecurringFails = new(
        "kestrune_session_level_recurring_fail_count",
        0
    );

    /// <summary>
    /// Until this has run, the four counters still hold the numbers of the session before, and
    /// whatever was counted earlier in this one is lost.
    /// </summary>
    public static void BeginSession()
    {
        foreach (
            var counter in new[] { SessionStarts, SessionCompletes, SessionFails, RecurringFails }
        )
            counter.Value = 0;
    }

    public static void Started(int level, string id)
    {
        CurrentLevel.Value = level;
        CurrentLevelId.Value = id;
        Starts.Value++;
        SessionStarts.Value++;
    }

    public static void Completed(int level, string id)
    {
        Ended(level, id, "SUCCESS");
        Completes.Value++;
        SessionCompletes.Value++;
    }

    public static void Failed(int level, string id)
    {
        SessionFails.Value++;
        // After a new session, two fails on level 7 count 1 and then 2: the first finds a count of
        // 0, the second finds 7 as the last level.
        if (RecurringFails.Value == 0 || LastLevel.Value == level)
            RecurringFails.Value++;
        // Has to come last, because it overwrites the LastLevel that the check above compares
        // with.
        Ended(level, id, "FAILED");
    }

    /// <summary>
    /// Writes all three together, so that they describe the same attempt.
    /// </summary>
    static void Ended(int level, string id, string state)
    {
        LastLevel.Value = level;
        LastLevelId.Value = id;
        LastLevelState.Value = state;
    }
}
