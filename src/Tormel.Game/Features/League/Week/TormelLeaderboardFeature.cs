/*
 * Assembles the weekly league from its systems, whose order here is the order in which they run.
 * The choice of config comes first, then unlocking, the week itself, the counting of moves and the
 * change of place, and the popups last. Two small steps are written here as methods instead of
 * systems of their own.
 */
using Tormel.Game.Base.Tuning;
using Tormel.Game.Features.League.Popups;

namespace Tormel.Game.Features.League.Week;

/// <summary>The weekly league with its thousand players.</summary>
sealed class TormelLeaderboardFeature : Feature
{
    public TormelLeaderboardFeature(Contexts contexts)
    {
        // Stays ahead of the other systems, so that they find the overriding config in place.
        Add(new AtStart(ChooseTargets));
        Add(new UnlockLeaderboardByLevelSystem(contexts));
        Add(new LeagueWeekSystem(contexts));
        Add(new CountLeagueMovesSystem(contexts));
        Add(new MoveInLeagueSystem(contexts));
        Add(contexts.game.On(GameMatcher.LevelComplete.Added(), _ => AskForClimb(contexts.game)));
        Add(new ShowLeaderboardPopupAfterRankUpSystem(contexts));
        Add(new ShowLeaderboardPopupOnLevelCompletePopupSystem(contexts));
    }

    static void ChooseTargets()
    {
        if (Configs.Tormel.EconomyRebalancingEnabled)
            ConfigCatalog.Instance.OverrideConfig<ILeaderboardConfig>(
                ConfigCatalog.Load<ILeaderboardConfig>(
                    "tuning/variants/leaderboard-rebalanced.json"
                )
            );
    }

    /// <summary>
    /// Only raises a flag; it does nothing before the league was introduced or when the config
    /// doesn't want the climb after every level.
    /// </summary>
    static void AskForClimb(GameContext game)
    {
        if (game.isLeaderboardInitialized && Configs.Leaderboard.ShowOnEveryLevel)
            game.showLeaderboardRank = true;
    }
}

sealed class UnlockLeaderboardByLevelSystem(Contexts contexts)
    : UnfilteredReactiveSystem<GameEntity>(contexts.game, GameMatcher.CompletedLevels.Added())
{
    protected override void Trigger() => LeaderboardService.UpdateLeaderboardUnlockStatus();
}
