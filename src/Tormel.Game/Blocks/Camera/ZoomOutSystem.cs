namespace Tormel.Game.Blocks.Camera;

/// <summary>Lets the whole level be seen again when it ends and when a power-up is used.</summary>
sealed class ZoomOutSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.LevelCompleteRequested.Added(),
        GameMatcher.ActivePowerUp.Added()
    )
{
    protected override bool Filter(GameEntity entity) =>
        entity.isLevelCompleteRequested || entity.isActivePowerUp;

    protected override void Execute(List<GameEntity> entities) =>
        contexts.game.ReplaceCameraZoomState(false);
}
