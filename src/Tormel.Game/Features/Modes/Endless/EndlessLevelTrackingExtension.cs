/*
 * Reports the endless mode to the event log and keeps the counters for it. CountMove feeds two of
 * them: RankMoves, which is saved and runs from one level up to the next, and MovesUsed, which
 * belongs to the current visit. TrackEndlessLevelComplete reports and clears the first,
 * TrackEndlessExit reports the second.
 */
using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Progression.Rank;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>What the event log hears of the endless mode.</summary>
static class EndlessLevelTrackingExtension
{
    /// <summary>In all visits together.</summary>
    public static readonly Saved<int> PowerUpsUsed = new("ENDLESS_POWER_UPS_USED", 0);

    /// <summary>Blocks touched since the last endless level.</summary>
    public static readonly Saved<int> RankMoves = new("RANK_UP_MOVES", 0);

    static GameContext Game => Contexts.sharedInstance.game;

    public static void TrackEndlessLevelStart(this Tracking tracking, int level, string location) =>
        tracking.TrackLevelStart(
            level,
            level,
            reused: false,
            EndlessService.ModeTrackingId,
            location
        );

    /// <summary>
    /// Expects the level after the rise, counted from 0: going from 3 to 4 is logged as 5.
    /// </summary>
    public static void TrackEndlessLevelComplete(this Tracking tracking, int level)
    {
        tracking.LevelUp(
            level + 1,
            LevelService.CompletedLevels,
            LevelService.CurrentLevel,
            RankMoves.Value,
            otherParams: ("nr_power_used", PowerUpsUsed.Value)
        );
        // Must follow the report, which still needs the old count. PowerUpsUsed isn't reset, as it
        // runs over all visits.
        RankMoves.Value = 0;
    }

    /// <summary>
    /// The layers cleared in this visit fill both number arguments. RankMoves is left alone, so
    /// moves towards an unfinished rank carry over to the next visit.
    /// </summary>
    public static void TrackEndlessExit(
        this Tracking tracking,
        EndlessLevelExitTrackingData visit
    ) =>
        tracking.TrackLevelEndIncludingSkinIds(
            visit.LayersClear,
            visit.LayersClear,
            reused: false,
            Game.currentLevelMetaData.Data,
            "exit",
            ("ranks_complete", visit.RanksComplete),
            ("nr_power_used", visit.PowerUpsUsed),
            ("moves_used", visit.MovesUsed),
            ("highest_level", LevelService.CompletedLevels + 1)
        );

    /// <summary>Touches of blocks count, once a step, whatever becomes of them.</summary>
    public static void CountMove()
    {
        // EndlessMode creates this data when the mode starts. Without it there is no visit to
        // count for, and neither counter moves.
        if (!Game.hasEndlessLevelExitTrackingData)
            return;
        RankMoves.Value++;
        Game.endlessLevelExitTrackingData.Value.MovesUsed++;
    }
}
