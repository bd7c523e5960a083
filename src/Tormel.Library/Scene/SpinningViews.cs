namespace Tormel.Library.Scene;

/// <summary>A flare that turns behind a prize, clockwise.</summary>
public sealed class FlareView : Behaviour
{
    float angle;

    /// <summary>Degrees a second.</summary>
    public float Speed { get; set; } = 30;

    protected override void OnUpdate()
    {
        angle -= Speed * Host.Current.Clock.Delta;
        Node.Rotation = Rotations.FromEuler(0, 0, angle);
    }
}

/// <summary>Turns its node, or another one, about one of that node's own axes.</summary>
public sealed class AutoRotateView : Behaviour
{
    public Node? Target { get; set; }

    public Vector3 Axis { get; set; }

    /// <summary>Full turns a second.</summary>
    public float Speed { get; set; }

    protected override void OnUpdate()
    {
        if (Axis == Vector3.Zero)
            return;
        var node = Target ?? Node;
        var turn = Quaternion.CreateFromAxisAngle(
            Vector3.Normalize(Axis),
            Speed * MathF.Tau * Host.Current.Clock.Delta
        );
        node.LocalRotation = Quaternion.Normalize(node.LocalRotation * turn);
    }
}
