namespace Tormel.Game.League.Popups;

/// <summary>
/// After a new rank on the main track the player sees what the blocks have brought in the league: always, or only once they
/// have opened the next one.
/// </summary>
sealed class ShowLeaderboardPopupAfterRankUpSystem(Contexts contexts)
    : UnfilteredReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.NormalLevelUpPopupClosed.Added()
    )
{
    protected override void Trigger()
    {
        var game = contexts.game;
        if (
            !(Configs.Vellfair.ShowOnRankUpComplete || game.isLeaderboardReadyToLeagueUp)
            || !Week.LeaderboardService.IsRunning()
            || !LevelService.IsMainTrack
            || game.isLevelComplete
            || game.isLevelFailed
            || VellfairService.IsAnyLeaderBoardActive
        )
            return;
        game.showLeaderboardRank = true;
        VellfairService.CreateLeaderBoardRankView();
    }
}

/// <summary>The same after a level of a mode, once its win has been celebrated.</summary>
sealed class ShowLeaderboardPopupOnLevelCompletePopupSystem(Contexts contexts)
    : UnfilteredReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.LevelCompleteRequested.Added()
    )
{
    protected override void Trigger()
    {
        if (
            !Configs.Vellfair.ShowOnLevelComplete
            || !VellfairService.IsUnlockLevelReached
            || !contexts.gameMode.hasActiveMode
            || VellfairService.IsAnyLeaderBoardActive
        )
            return;
        var game = contexts.game;
        var wait = game.CreateEntity();
        wait.isLevelCompleteBlocker = wait.isCleanUpWithLevel = true;
        LevelService.Scope.After(
            Configs.Level.WinAnimationDuration,
            () =>
            {
                wait.isLevelCompleteBlocker = false;
                wait.isDestroyed = true;
                game.showLeaderboardRank = true;
                VellfairService.CreateLeaderBoardRankView();
            },
            unscaled: true
        );
    }
}
