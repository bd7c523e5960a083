namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>What the event log hears of the race: the answer to its offer, and how it ended.</summary>
public static class DailyRaceTrackingExtension
{
    static readonly CorvaneParameter rivals = ("nr_npc", DailyRaceService.RacerCount - 1);

    static CorvaneParameter Goal =>
        (Configs.DailyRace.MilestoneGoalParameterName, DailyRaceService.GetGoalLevels());

    public static void TrackDailyRacePopup(this Tracking tracking, bool accepted) =>
        tracking.Track(
            "daily_race_popup",
            ("result", accepted ? "accept" : "reject"),
            ("start_method", Configs.DailyRace.EnableDailyRaceEntryRv ? "rewarded" : "free"),
            Goal,
            ("timer_goals", $"{Configs.DailyRace.DailyRaceDurationMinutes / 60} hours"),
            rivals
        );

    /// <param name="rank">From 1.</param>
    /// <param name="previousRank">In the race before; 0 = there was none.</param>
    public static void TrackDailyRaceEnd(
        this Tracking tracking,
        int rank,
        bool expired,
        int previousRank
    ) =>
        tracking.Track(
            "daily_race_end",
            ("final_rank", rank),
            Goal,
            rivals,
            ("timer_expired", $"{expired}"),
            ("previous_rank", previousRank)
        );
}
