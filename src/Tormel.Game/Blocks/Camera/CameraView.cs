using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Camera;

/// <summary>
/// The rig: it stands on the side that the camera entity says and looks at the blocks that are left. The camera inside it
/// moves aside for zooming and panning.
/// </summary>
public sealed class CameraView : StageView
{
    /// <summary>A pile at rest rises and sinks by so much of a cell.</summary>
    const float Bob = 0.025f;
    const float BobSeconds = 4;

    /// <summary>A shorter way in a frame is rounding, which would never end.</summary>
    const float Still = 1e-4f;

    /// <summary>The share of its lean that a view loses in a second, as long as that is short.</summary>
    const float StraightenSpeed = 6;

    float bobbing;
    PileFocus focus = null!;
    Vector3 lookedAt;

    /// <summary>What is in the middle of the picture: the blocks that are left.</summary>
    public Vector3 Middle => focus.Middle;

    public SceneCamera Camera { get; private set; } = null!;

    protected override void Make()
    {
        Camera = new Node("Camera", Node).Add(new SceneCamera { Shift = PlayArea.Shift });
        Host.Current.Scene.MainCamera = Camera;
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        focus = new(contexts.game.GetGroup(BlockService.BlockMatcher));
    }

    /// <summary>A new level is seen whole.</summary>
    /// <param name="arm">From its middle to the camera.</param>
    public void Begin(Vector3 center, Vector3 arm) => focus.Begin(center, arm, Node.Up);

    protected override void OnLateUpdate()
    {
        var game = Contexts.game;
        if (LinkedEntity is not { hasPosition3: true } entity || game.isCameraReset)
            return;
        var (seconds, target) = (Host.Current.Clock.Delta, entity.position3.Value);
        if (!game.hasLevelBounds)
        {
            Node.Position = CameraFollow.Next(Node.Position, target, null, seconds);
            return;
        }
        var arm = target - game.levelBounds.Value.Center;
        focus.Follow(seconds, arm, Node.Up, MayComeCloser);
        var middle = focus.Middle;
        target = middle + arm / focus.Closeness;
        var next = CameraFollow.Next(Node.Position, target, middle, seconds);
        if (!IsNear(next, Node.Position) || !IsNear(middle, lookedAt))
        {
            Node.Position = next;
            LookAt(middle, CameraService.IsTurnedByKeys ? Upright(seconds) : Node.Up);
        }
        Breathe(Vector3.Distance(Node.Position, middle));
    }

    /// <summary>Who has zoomed sees what was chosen, and a press ends where it began.</summary>
    bool MayComeCloser =>
        Camera.FieldOfView >= Configs.TormelEffects.CameraZoomMin && !Host.Current.Pointer.Held;

    static bool IsNear(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < Still;

    /// <summary>Keys turn about an upright axis, so a view that leans straightens up with them.</summary>
    Vector3 Upright(float seconds) =>
        Vector3.Lerp(
            Node.Up,
            CameraService.UprightAxis(Node),
            Math.Min(1, seconds * StraightenSpeed)
        );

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
