using Tormel.Game.League.Popups;

namespace Tormel.Game.League.Week;

/// <summary>The weekly league with its thousand players.</summary>
sealed class TormelLeaderboardFeature : Feature
{
    public TormelLeaderboardFeature(Contexts contexts)
    {
        Add(new UnlockLeaderboardByLevelSystem(contexts));
        Add(new LeagueWeekSystem(contexts));
        Add(new CountLeagueMovesSystem(contexts));
        Add(new MoveInLeagueSystem(contexts));
        Add(new ShowLeaderboardPopupAfterRankUpSystem(contexts));
        Add(new ShowLeaderboardPopupOnLevelCompletePopupSystem(contexts));
    }
}

sealed class UnlockLeaderboardByLevelSystem(Contexts contexts)
    : UnfilteredReactiveSystem<GameEntity>(contexts.game, GameMatcher.CompletedLevels.Added())
{
    protected override void Trigger() => LeaderboardService.UpdateLeaderboardUnlockStatus();
}
