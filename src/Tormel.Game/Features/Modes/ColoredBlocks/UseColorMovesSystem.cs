namespace Tormel.Game.Features.Modes.ColoredBlocks;

/// <summary>A tap counts, also when something holds the block up. One that moves a little way and is stopped counts once.</summary>
sealed class UseColorMovesSystem(Contexts contexts, ColoredMode mode)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.Move.Added(),
        GameMatcher.InvalidMove.Added()
    )
{
    // Most of it is over by now: it lives for one frame.
    protected override bool Filter(GameEntity entity) => mode.IsActive;

    protected override void Execute(List<GameEntity> entities) => mode.UseMoves(entities.Count);
}
