using Tormel.Game.Blocks.Levels.Counters;

namespace Tormel.Game.Blocks.Levels.Records;

sealed class HighestCompletedLevelUserDataSystem(Contexts contexts)
    : ReactiveSystem<GameStateEntity>(
        contexts.gameState,
        GameStateMatcher.HighestCompletedLevel.Added()
    ),
        IInitializeSystem
{
    public void Initialize() =>
        contexts.gameState.ReplaceHighestCompletedLevel(
            Host.Current.Store.GetInt(
                LevelSaves.HighestCompletedLevelKey,
                LevelService.CompletedLevels
            )
        );

    protected override bool Filter(GameStateEntity entity) => entity.hasHighestCompletedLevel;

    protected override void Execute(List<GameStateEntity> entities) =>
        Host.Current.Store.SetInt(
            LevelSaves.HighestCompletedLevelKey,
            entities[^1].highestCompletedLevel.Value
        );
}
