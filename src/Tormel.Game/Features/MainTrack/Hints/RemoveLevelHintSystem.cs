namespace Tormel.Game.Features.MainTrack.Hints;

sealed class RemoveLevelHintSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CompletedLevels.Added())
{
    protected override bool Filter(GameEntity entity) =>
        entity.hasCompletedLevels && contexts.game.hasLevelHint;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.levelHint.Value != LevelService.CompletedLevels)
            contexts.game.RemoveLevelHint();
    }
}
