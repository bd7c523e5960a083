using Tormel.Game.Features.SpecialBlocks.CoinMultiplier;

namespace Tormel.Game.Features.Progression.Rank;

/// <summary>What the event log hears of ranks and of what they bring.</summary>
public static class LevelUpTrackingExtension
{
    /// <param name="level">As the player reads it, without the one.</param>
    /// <param name="levelID">The layout being played.</param>
    /// <param name="rankMoves">Moves that the rank took. This and the numbers after it are left out below 0.</param>
    public static void LevelUp(
        this Tracking tracking,
        int rank,
        int level,
        int levelID,
        int rankMoves,
        int rankMoveGoals = -1,
        int extraMoveRequest = -1,
        int extraMoves = -1,
        params CorvaneParameter[] otherParams
    )
    {
        var (progression, levelType) = CoinMultiplierTracking.Progression;
        tracking.Track(
            "rank_complete",
            [
                ("progression", progression),
                ("level_type", levelType),
                ("rank", rank),
                ("level", level),
                ("level_id", levelID),
                ("rank_moves", rankMoves),
                .. Known("rank_moves_goal", rankMoveGoals),
                .. Known("extra_moves_request", extraMoveRequest),
                .. Known("extra_moves", extraMoves),
                .. otherParams,
            ]
        );
    }

    public static void OpenMysteryBox(
        this Tracking tracking,
        string location,
        params CorvaneParameter[] otherParams
    ) => tracking.Track("mystery_box", [("location", location), .. otherParams]);

    static CorvaneParameter[] Known(string name, int number) => number < 0 ? [] : [(name, number)];
}
