using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Features.League.Week;

namespace Tormel.Game.Features.League.Popups;

/// <summary>
/// After a new rank on the main track the player sees what the blocks have brought in the league: always, or only once they
/// have opened the next one.
/// </summary>
sealed class ShowLeaderboardPopupAfterRankUpSystem(Contexts contexts)
    : UnfilteredReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.NormalLevelUpPopupClosed.Added()
    ),
        IInitializeSystem
{
    readonly GameContext game = contexts.game;
    Opener? place;
    bool isDue;

    public void Initialize() =>
        place = LevelOpeners.Add(20, () => isDue && LeaderboardService.IsRunning(), Show);

    protected override void Trigger()
    {
        isDue |= Configs.Vellfair.ShowOnRankUpComplete || game.isLeaderboardReadyToLeagueUp;
        place?.Ask();
    }

    void Show()
    {
        isDue = false;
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
