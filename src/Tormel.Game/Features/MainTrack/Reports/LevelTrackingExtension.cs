using Tormel.Game.Blocks.Levels.Records;

namespace Tormel.Game.Features.MainTrack.Reports;

/// <summary>
/// What the event log hears of every kind of level. Numbers come in as the game counts them, from 0, and go out as the
/// player reads them.
/// </summary>
public static class LevelTrackingExtension
{
    static GameContext Game => Contexts.sharedInstance.game;

    static long StartSeconds =>
        new DateTimeOffset(Game.levelStartTimestamp.Value).ToUnixTimeSeconds();

    static string PreviousResult =>
        Game.hasLevelEndResult ? Game.levelEndResult.Value : "app_start";

    public static void TrackLevelStart(
        this Tracking tracking,
        int level,
        int shownLevel,
        bool reused,
        string levelType,
        params CorvaneParameter[] otherParams
    )
    {
        tracking.Track(
            3,
            "level_start",
            [
                ("level_id", level + 1),
                ("level", shownLevel + 1),
                ("reused", $"{reused}"),
                ("level_start_ts", StartSeconds),
                ("previous_result", PreviousResult),
                ("progression", levelType),
                .. otherParams,
            ]
        );
        Kestrune.LevelStarted(level + 1, $"{shownLevel + 1}", About(reused, levelType));
    }

    public static void TrackLevelComplete(
        this Tracking tracking,
        int level,
        int shownLevel,
        bool reused,
        LevelMetaData data,
        params CorvaneParameter[] otherParams
    )
    {
        var result = data.Skipped ? "skip" : "complete";
        tracking.TrackLevelEnd(level + 1, shownLevel + 1, reused, data, result, otherParams);
        Kestrune.LevelCompleted(
            level + 1,
            $"{shownLevel + 1}",
            About(reused, Game.levelType.Value).Set("result", result)
        );
    }

    public static void TrackLevelRetry(
        this Tracking tracking,
        int level,
        int shownLevel,
        bool reused,
        LevelMetaData data,
        params CorvaneParameter[] otherParams
    ) => tracking.TrackLevelEnd(level + 1, shownLevel + 1, reused, data, "retry", otherParams);

    public static void TrackLevelFail(
        this Tracking tracking,
        int level,
        int shownLevel,
        bool reused,
        LevelMetaData data,
        params CorvaneParameter[] otherParams
    )
    {
        tracking.TrackLevelEnd(level + 1, shownLevel + 1, reused, data, "fail", otherParams);
        Kestrune.LevelFailed(
            level + 1,
            $"{shownLevel + 1}",
            About(reused, Game.levelType.Value).Set("result", "fail")
        );
    }

    /// <summary>The last level of the set was won, or the last of a round of repeated ones.</summary>
    public static void TrackAllLevelsCompleted(
        this Tracking tracking,
        int level,
        int completed,
        int levelCount
    ) =>
        tracking.Track(
            "level_all_complete",
            ("level", level + 1),
            ("completed_levels", completed),
            ("total_levels", levelCount)
        );

    /// <summary>The end of a level. Its numbers go out as they are.</summary>
    public static void TrackLevelEnd(
        this Tracking tracking,
        int level,
        int shownLevel,
        bool reused,
        LevelMetaData data,
        string result,
        params CorvaneParameter[] otherParams
    ) =>
        tracking.Track(
            4,
            "level_end",
            [
                ("level", level),
                ("level_id", level),
                ("level", shownLevel),
                ("reused", $"{reused}"),
                ("duration", data.Duration),
                ("hint", $"{data.Hint}"),
                ("progression", Game.levelType.Value),
                ("level_start_ts", StartSeconds),
                ("result", result),
                (
                    "meta_data1",
                    Game.hasLevelTrackingMetaData1 ? Game.levelTrackingMetaData1.Value : 0
                ),
                (
                    "meta_data2",
                    Game.hasLevelTrackingMetaData2 ? Game.levelTrackingMetaData2.Value : 0
                ),
                (
                    "meta_data3",
                    Game.hasLevelTrackingMetaData3 ? Game.levelTrackingMetaData3.Value : 0
                ),
                .. otherParams,
            ]
        );

    static Params About(bool reused, string levelType) =>
        Params
            .New.Set("reused", $"{reused}")
            .Set("level_start_ts", (int)StartSeconds)
            .Set("previous_result", PreviousResult)
            .Set("progression", levelType);
}
