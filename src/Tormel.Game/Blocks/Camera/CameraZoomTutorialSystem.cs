namespace Tormel.Game.Blocks.Camera;

/// <summary>Who has come closer once, on the level that teaches it or later, knows how.</summary>
sealed class CameraZoomTutorialSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CameraZoomState.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasCameraZoomState;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (
            !game.isCameraZoomTutorialSeen
            && game.cameraZoomState.ZoomedIn
            && game.completedLevels.Value + 1 >= Configs.Tormel.CameraZoomTutorialLevel
        )
            game.isCameraZoomTutorialSeen = true;
    }
}
