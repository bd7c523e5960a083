using Tormel.Game.App.Tuning;
using Tormel.Game.League.Popups;

namespace Tormel.Game.League.Week;

/// <summary>The weekly league with its thousand players.</summary>
sealed class TormelLeaderboardFeature : Feature
{
    const string Rebalanced = "tuning/variants/leaderboard-rebalanced.json";

    public TormelLeaderboardFeature(Contexts contexts)
    {
        Add(new AtStart(ChooseTuning));
        Add(new UnlockLeaderboardByLevelSystem(contexts));
        Add(new LeagueWeekSystem(contexts));
        Add(new CountLeagueMovesSystem(contexts));
        Add(new MoveInLeagueSystem(contexts));
        Add(new ShowLeaderboardPopupAfterRankUpSystem(contexts));
        Add(new ShowLeaderboardPopupOnLevelCompletePopupSystem(contexts));
    }

    static void ChooseTuning()
    {
        if (Configs.Tormel.EconomyRebalancingEnabled)
            ConfigCatalog.Instance.OverrideConfig<ILeaderboardConfig>(
                ConfigCatalog.Load<ILeaderboardConfig>(Rebalanced)
            );
    }
}

sealed class UnlockLeaderboardByLevelSystem(Contexts contexts)
    : UnfilteredReactiveSystem<GameEntity>(contexts.game, GameMatcher.CompletedLevels.Added())
{
    protected override void Trigger() => LeaderboardService.UpdateLeaderboardUnlockStatus();
}
