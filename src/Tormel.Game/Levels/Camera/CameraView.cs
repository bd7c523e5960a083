using Tormel.Game.Ui.Views;

namespace Tormel.Game.Levels.Camera;

/// <summary>
/// The rig: it stands where the camera entity says and looks at the middle of the level. The camera inside it moves
/// aside for zooming and panning.
/// </summary>
public sealed class CameraView : StageView
{
    const float FollowSpeed = 10;

    public SceneCamera Camera { get; private set; } = null!;

    protected override void Make()
    {
        Camera = new Node("Camera", Node).Add(new SceneCamera());
        Host.Current.Scene.MainCamera = Camera;
    }

    protected override void OnLateUpdate()
    {
        if (LinkedEntity is not { hasPosition3: true } entity || !Contexts.game.hasLevelBounds)
            return;
        var center = Contexts.game.levelBounds.Value.Center;
        var target = entity.position3.Value;
        var share = Math.Min(1, FollowSpeed * 1.5f * Host.Current.Clock.Delta);
        var position = Vector3.Lerp(Node.Position, target, share);
        // It follows on a sphere around the level, so that the pile keeps its size while it turns.
        var distance = Vector3.Distance(target, center);
        Node.Position = center + Vector3.Normalize(position - center) * distance;
        LookAt(center, Node.Up);
    }

    public void LookAt(Vector3 point, Vector3 up) =>
        Node.Rotation = Rotations.Look(point - Node.Position, up);
}
