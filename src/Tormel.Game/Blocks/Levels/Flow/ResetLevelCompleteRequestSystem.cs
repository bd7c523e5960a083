namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>A new level doesn't inherit the wish of the last one to end.</summary>
sealed class ResetLevelCompleteRequestSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartLevel.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasStartLevel;

    protected override void Execute(List<GameEntity> entities) =>
        contexts.game.isLevelCompleteRequested = false;
}
