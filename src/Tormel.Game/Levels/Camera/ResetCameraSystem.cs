namespace Tormel.Game.Levels.Camera;

/// <summary>Measures a new level, has its blocks appear and zooms all the way out.</summary>
sealed class ResetCameraSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CameraReset.Added())
{
    /// <summary>Levels with a longer diagonal are framed by width and height alone.</summary>
    const float DeepLevel = 10;

    readonly Group<GameEntity> blocks = contexts.game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.BlockVolume, GameMatcher.Orientation)
            .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed)
    );

    protected override bool Filter(GameEntity entity) => entity.isCameraReset;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (blocks.Count > 0)
            game.ReplaceLevelBounds(Measure());
        foreach (var block in blocks.GetEntities())
            block.isFadingIn = true;
        var camera = game.camera.Value;
        camera.Node.LocalPosition = Vector3.Zero;
        camera.FieldOfView = Configs.TormelEffects.CameraZoomMin;
        game.ReplaceCameraZoomState(false);
        game.ReplaceCameraZoomFocusPoint(Vector3.Zero);
        game.isCameraReset = false;
    }

    Bounds Measure()
    {
        var config = Configs.Tormel;
        Bounds? box = null;
        foreach (var block in blocks)
        {
            var cell = new Bounds(block.orientation.Position, Vector3.One);
            box = box?.Encapsulate(cell) ?? cell;
        }
        var size = box!.Value.Size;
        var longest = Math.Max(size.X, Math.Max(size.Y, size.Z));
        var margin =
            blocks.Count > config.SmallLevelSizeThreshold
                ? config.BigLevelCameraBoundsMargin
                : config.SmallLevelCameraBoundsMargin;
        var isDeep = size.Length() >= DeepLevel;
        var side = margin + Math.Max(config.CameraMinBounds, isDeep ? longest : longest + 1);
        return new(box.Value.Center, new(side, side, isDeep ? 0 : side));
    }
}
