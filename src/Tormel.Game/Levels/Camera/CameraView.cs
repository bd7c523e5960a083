using Tormel.Game.Ui.Views;

namespace Tormel.Game.Levels.Camera;

/// <summary>
/// The rig: it stands where the camera entity says and looks at the middle of the level. The camera inside it moves
/// aside for zooming and panning.
/// </summary>
public sealed class CameraView : StageView
{
    /// <summary>A pile at rest rises and sinks by so much of a cell.</summary>
    const float Bob = 0.025f;
    const float BobSeconds = 4;

    /// <summary>A shorter way in a frame is rounding, which would never end.</summary>
    const float Still = 1e-4f;

    float bobbing;
    Vector3? lookedAt;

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
        var next = CameraFollow.Next(Node.Position, target, center, Host.Current.Clock.Delta);
        var stands = center == lookedAt && Vector3.Distance(next, Node.Position) < Still;
        if (!stands)
            Node.Position = next;
        if (center is not { } middle)
            return;
        if (!stands)
            LookAt(middle, Node.Up);
        Breathe(Vector3.Distance(Node.Position, middle));
    }

    /// <summary>Only the picture moves, so that nothing has to be looked for anew. It rests behind popups.</summary>
    void Breathe(float distance)
    {
        if (ModalService.Instance.HasAnyModalUi)
            return;
        bobbing += Host.Current.Clock.Delta / BobSeconds;
        bobbing -= MathF.Floor(bobbing);
        var slope = MathF.Tan(float.DegreesToRadians(Camera.FieldOfView) / 2);
        var cell = Screen.ColumnHeight / 2 / (distance * slope);
        Camera.Shift = PlayArea.Shift + new Vector2(0, MathF.Sin(bobbing * MathF.Tau) * Bob * cell);
    }

    public void LookAt(Vector3 point, Vector3 up)
    {
        lookedAt = point;
        Node.Rotation = Rotations.Look(point - Node.Position, up);
    }
}
