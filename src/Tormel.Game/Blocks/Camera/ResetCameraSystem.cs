using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Camera;

/// <summary>Measures a new level, has its blocks appear and zooms all the way out.</summary>
sealed class ResetCameraSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CameraReset.Added())
{
    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);

    protected override bool Filter(GameEntity entity) => entity.isCameraReset;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (LevelBox.Around(blocks) is { } box)
            game.ReplaceLevelBounds(box);
        foreach (var block in blocks.GetEntities())
            block.isFadingIn = true;
        CameraService.Reset();
        var camera = game.camera.Value;
        camera.Node.LocalPosition = Vector3.Zero;
        camera.FieldOfView = Configs.TormelEffects.CameraZoomMin;
        game.ReplaceCameraZoomState(false);
        game.ReplaceCameraZoomFocusPoint(Vector3.Zero);
        game.isCameraReset = false;
    }
}
