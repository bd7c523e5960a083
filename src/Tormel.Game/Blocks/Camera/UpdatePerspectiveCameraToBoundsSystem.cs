using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Camera;

/// <summary>Puts the camera where the whole level fits into view, a little from above and from the side.</summary>
sealed class UpdatePerspectiveCameraToBoundsSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelBounds.Added())
{
    /// <summary>Share of the play area that a pile fills at least, at the turn at which it looks largest.</summary>
    const float Smallest = 0.9f;

    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);

    protected override bool Filter(GameEntity entity) => entity.hasLevelBounds;

    protected override void Execute(List<GameEntity> entities)
    {
        var bounds = contexts.game.levelBounds.Value;
        var entity = contexts.game.cameraEntity!;
        var view = (CameraView)entity.view.Value;
        if (view.Camera.IsOrthographic)
            return;
        var rig = view.Node;
        rig.Position = bounds.Center - Vector3.UnitZ * Distance(bounds);
        view.LookAt(bounds.Center, Vector3.UnitY);
        var turn = Configs.Tormel.CameraDefaultRotation;
        Orbit(rig, bounds.Center, rig.Up, turn.X);
        Orbit(rig, bounds.Center, rig.Right, turn.Y);
        view.LookAt(bounds.Center, rig.Up);
        entity.ReplacePosition3(rig.Position);
        view.Begin(bounds.Center, rig.Position - bounds.Center);
        Host.Current.Scene.Mist = MistBehind(bounds, rig);
    }

    /// <summary>The box decides, as long as the pile neither leaves the play area nor gets lost in it.</summary>
    float Distance(Bounds bounds)
    {
        var view = Configs.TormelEffects.CameraZoomMin;
        var distance = CameraFit.Box(bounds, view, PlayArea.Width / Screen.ColumnHeight);
        if (blocks.Count == 0)
            return distance;
        // A cube of the least size, for levels that are smaller than that.
        var least = Configs.Tormel.CameraMinBounds * MathF.Sqrt(3) / 2;
        var reach = Math.Max(least, LevelBox.Reach(blocks, bounds.Center));
        var share = PlayArea.Height / Screen.ColumnHeight;
        return Math.Clamp(
            distance,
            CameraFit.Ball(reach, view, share),
            CameraFit.Ball(reach, view, share * Smallest)
        );
    }

    static (float Start, float End) MistBehind(Bounds bounds, Node rig)
    {
        var far = Vector3.Clamp(rig.Position + rig.Forward * 1e5f, bounds.Min, bounds.Max);
        var start = Vector3.Distance(rig.Position, far) + Configs.TormelEffects.FogOffset;
        return (start, start + Configs.TormelEffects.FogSize);
    }

    static void Orbit(Node rig, Vector3 center, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees));
        rig.Position = center + Vector3.Transform(rig.Position - center, turn);
        rig.Rotation = turn * rig.Rotation;
    }
}
