namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>The last block is out: the level provider may celebrate at once, whatever still holds the end back.</summary>
sealed class LevelCompleteRequestedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelCompleteRequested.Added())
{
    protected override bool Filter(GameEntity entity) => entity.isLevelCompleteRequested;

    protected override void Execute(List<GameEntity> entities) =>
        contexts.game.levelProvider.Value.OnLevelCompleteRequested(LevelService.CurrentLevel);
}
