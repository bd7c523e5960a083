namespace Tormel.Game.Levels.Camera;

/// <summary>Puts the camera where the whole level fits into view, a little from above and from the side.</summary>
sealed class UpdatePerspectiveCameraToBoundsSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelBounds.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasLevelBounds;

    protected override void Execute(List<GameEntity> entities)
    {
        var bounds = contexts.game.levelBounds.Value;
        var entity = contexts.game.cameraEntity!;
        var view = (CameraView)entity.view.Value;
        var rig = view.Node;
        rig.Position = bounds.Center - Vector3.UnitZ * Distance(view.Camera, bounds);
        view.LookAt(bounds.Center, Vector3.UnitY);
        var turn = Configs.Tormel.CameraDefaultRotation;
        Orbit(rig, bounds.Center, rig.Up, turn.X);
        Orbit(rig, bounds.Center, rig.Right, turn.Y);
        view.LookAt(bounds.Center, rig.Up);
        entity.ReplacePosition3(rig.Position);
    }

    internal static float Distance(SceneCamera camera, Bounds bounds)
    {
        var half = bounds.Extents;
        var tangent = MathF.Tan(camera.FieldOfView / 2 * MathF.PI / 180);
        var aspect = Screen.ColumnWidth / Screen.ColumnHeight;
        return half.Z + Math.Max(half.X / (aspect * tangent), half.Y / tangent);
    }

    static void Orbit(Node rig, Vector3 center, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);
        rig.Position = center + Vector3.Transform(rig.Position - center, turn);
        rig.Rotation = turn * rig.Rotation;
    }
}
