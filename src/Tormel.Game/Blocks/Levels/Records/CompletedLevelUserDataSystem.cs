using Tormel.Game.Blocks.Levels.Counters;

namespace Tormel.Game.Blocks.Levels.Records;

/// <summary>Makes one record for each level of the track and remembers those that were won.</summary>
sealed class CompletedLevelUserDataSystem(Contexts contexts)
    : ReactiveSystem<GameStateEntity>(contexts.gameState, GameStateMatcher.Completed.Added()),
        IInitializeSystem
{
    public void Initialize()
    {
        for (var level = 0; level < LevelService.LevelCount; level++)
        {
            var record = contexts.gameState.CreateEntity();
            record.AddLevelMetadata(level);
            record.isCompleted = LevelSaves.IsComplete[level] == 1;
        }
    }

    protected override bool Filter(GameStateEntity entity) =>
        entity.hasLevelMetadata && entity.isCompleted;

    protected override void Execute(List<GameStateEntity> entities)
    {
        foreach (var record in entities)
        {
            var level = record.levelMetadata.Index;
            LevelSaves.IsComplete[level] = 1;
            if (contexts.gameState.highestCompletedLevel.Value < level)
                contexts.gameState.ReplaceHighestCompletedLevel(level);
        }
    }
}
