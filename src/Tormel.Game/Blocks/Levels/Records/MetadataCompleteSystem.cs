namespace Tormel.Game.Blocks.Levels.Records;

/// <summary>Marks a main-track level as won.</summary>
sealed class MetadataCompleteSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelComplete.Added())
{
    protected override bool Filter(GameEntity entity) => entity.isLevelComplete;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!LevelService.HasLevelType || !LevelService.IsMainTrack)
            return;
        // The number of won levels goes up only when the player goes on, so it still names this level.
        var level = LevelService.CompletedLevels;
        LevelService.SetLevelComplete(level);
        if (contexts.gameState.highestCompletedLevel.Value < level)
            contexts.gameState.ReplaceHighestCompletedLevel(level);
    }
}
