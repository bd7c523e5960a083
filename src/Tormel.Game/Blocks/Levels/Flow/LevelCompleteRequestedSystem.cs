namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>
/// The last block is out: the level provider may celebrate at once. When the level ends is up to
/// <see cref="LevelCompleteRequestSystem"/>.
/// </summary>
sealed class LevelCompleteRequestedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelCompleteRequested.Added())
{
    protected override bool Filter(GameEntity entity) => entity.isLevelCompleteRequested;

    protected override void Execute(List<GameEntity> entities) =>
        contexts.game.levelProvider.Value.OnLevelCompleteRequested(LevelService.CurrentLevel);
}
