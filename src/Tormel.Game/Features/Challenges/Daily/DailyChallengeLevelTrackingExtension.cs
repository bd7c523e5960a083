using Tormel.Game.Features.MainTrack.Reports;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>What the event log hears of the calendar. The day that is told is the one played last.</summary>
public static class DailyChallengeLevelTrackingExtension
{
    /// <summary>By the reward that was reached before; the first has none before it.</summary>
    static readonly string[] milestones = ["win_3_1", "win_10_2", "win_20_3", "win_31_4"];

    static GameContext Game => Contexts.sharedInstance.game;

    static LastDailyChallengePlayedMetadataComponent Played =>
        Game.lastDailyChallengePlayedMetadata;

    static CorvaneParameter UnlockType => ("unlock_type", Played.UnlockType);

    static CorvaneParameter Date =>
        ("challenge_date", $"{Played.Date.Year}{Played.Date.Month}{Played.Date.Day}");

    public static void TrackDailyChallengeLevelStart(this Tracking tracking) =>
        tracking.TrackLevelStartIncludingBlockSkinID(
            Played.LevelId - 1,
            Played.LevelId - 1,
            reused: false,
            DailyChallengeService.LevelType,
            UnlockType,
            ("location", Played.Location),
            Date
        );

    public static void TrackDailyChallengeLevelFinished(this Tracking tracking, bool success) =>
        TrackEnd(tracking, success ? "complete" : "fail");

    public static void TrackDailyChallengeLevelExit(this Tracking tracking) =>
        TrackEnd(tracking, "exit");

    /// <param name="level">Levels of the main track that are won.</param>
    public static void TrackDailyChallengeUnlockFeature(this Tracking tracking, int level) =>
        tracking.Track("feature_unlock", ("feature", "daily_challenge"), ("level", level));

    /// <param name="before">The reward that was reached before this one, by its number; -1 = none.</param>
    public static void TrackDailyChallengeMilestoneCompleted(
        this Tracking tracking,
        int before,
        DateTime month
    ) =>
        tracking.Track(
            "daily_challenge_milestone",
            ("calendar_month", $"{month.Year}{month.Month}"),
            ("milestone_name", milestones[before is >= 0 and < 3 ? before + 1 : 0])
        );

    static void TrackEnd(Tracking tracking, string result) =>
        TormelLevelTrackingExtension.ReportAs(DailyChallengeService.LevelType, () =>
            tracking.TrackLevelEndIncludingSkinIds(
                Played.LevelId,
                Played.LevelId,
                reused: false,
                Game.currentLevelMetaData.Data,
                result,
                ("level_id", Played.LevelId),
                UnlockType,
                Date
            )
        );
}
