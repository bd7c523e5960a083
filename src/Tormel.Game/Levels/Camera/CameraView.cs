using Tormel.Game.Ui.Views;

namespace Tormel.Game.Levels.Camera;

/// <summary>
/// The rig: it stands where the camera entity says and looks at the middle of the level. The camera inside it moves
/// aside for zooming and panning.
/// </summary>
public sealed class CameraView : StageView
{
    public SceneCamera Camera { get; private set; } = null!;

    protected override void Make()
    {
        Camera = new Node("Camera", Node).Add(new SceneCamera { Shift = PlayArea.Shift });
        Host.Current.Scene.MainCamera = Camera;
    }

    protected override void OnLateUpdate()
    {
        var game = Contexts.game;
        if (LinkedEntity is not { hasPosition3: true } entity || game.isCameraReset)
            return;
        Vector3? center = game.hasLevelBounds ? game.levelBounds.Value.Center : null;
        var target = entity.position3.Value;
        Node.Position = CameraFollow.Next(Node.Position, target, center, Host.Current.Clock.Delta);
        if (center is { } middle)
            LookAt(middle, Node.Up);
    }

    public void LookAt(Vector3 point, Vector3 up) =>
        Node.Rotation = Rotations.Look(point - Node.Position, up);
}
