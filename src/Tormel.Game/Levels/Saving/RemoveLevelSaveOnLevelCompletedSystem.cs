using Tormel.Game.Levels.Flow;

namespace Tormel.Game.Levels.Saving;

/// <summary>A level that was won, lost or begun anew has no state to go on with.</summary>
sealed class RemoveLevelSaveOnLevelCompletedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.LevelComplete.Added(),
        GameMatcher.LevelFailed.Added(),
        GameMatcher.LevelEndResult.Added()
    )
{
    protected override bool Filter(GameEntity entity) =>
        (
            entity.isLevelComplete
            || entity.isLevelFailed
            || !entity.hasLevelEndResult
            || entity.levelEndResult.Value == "retry"
        )
        && contexts.game
            is {
                hasLevelType: true,
                levelType.Value: LevelService.MainTrack,
                hasCurrentLevelMetaData: true
            };

    protected override void Execute(List<GameEntity> entities)
    {
        LevelStateSaveService.Reset(contexts.game.currentLevelMetaData.Level);
        if (contexts.game.hasLevelStateSave)
            contexts.game.RemoveLevelStateSave();
    }
}
