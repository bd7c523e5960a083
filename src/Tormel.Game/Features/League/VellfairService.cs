using Tormel.Game.Features.League.Popups;
using Tormel.Game.Features.League.Week;

namespace Tormel.Game.Features.League;

/// <summary>What others ask of the league.</summary>
public static class VellfairService
{
    static GameContext Game => Contexts.sharedInstance.game;

    public static bool IsFeatureEnabled => Configs.Leaderboard.Enabled;

    public static bool IsUnlockLevelReached => LeaderboardService.IsUnlocked();

    /// <summary>Lists of places that are open.</summary>
    public static int LeaderboardCount =>
        Game.GetGroup(GameMatcher.LeaderboardPopup).Count(static popup => !popup.isDestroyed);

    public static bool IsAnyLeaderBoardActive => LeaderboardCount > 0;

    /// <summary>
    /// Moves that bring the player up in the league, if they are in one. Once the week is over they are the first of the next one.
    /// </summary>
    public static void CountMoves(int moves)
    {
        if (!Game.isLeaderboardInitialized)
            return;
        if (LeaderboardService.IsEnd())
            LeagueSaves.MovesOfNextWeek.Value += moves;
        else
            Game.ReplaceLeaderboardTotalMoveAmount(Game.leaderboardTotalMoveAmount.Value + moves);
    }

    /// <summary>The last league has no next one.</summary>
    public static LeaderboardLeagueType GetNextLeaderboardLeagueType() =>
        (LeaderboardLeagueType)
            Math.Min(
                (int)Game.leaderboardCurrentLeague.Value + 1,
                (int)LeaderboardLeagueType.Diamond
            );

    /// <summary>Shows the player's place. The end of the level waits until it is closed.</summary>
    public static void CreateLeaderBoardRankView()
    {
        var popup = Game.Open<LeaderboardRankupPopupView>();
        popup.isLevelCompleteBlocker = true;
        popup.isLeaderboardPopup = true;
    }
}
