using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Motion;

/// <summary>Turns its node, or another one, for ever at the same speed.</summary>
public class Spinning : Behaviour
{
    /// <summary>Degrees a second about each of the node's own axes.</summary>
    public Vector3 Speed { get; set; } = new(0, 0, -30);
    public Node? Target { get; set; }

    protected override void OnUpdate()
    {
        var node = Target ?? Node;
        var turn = Rotations.FromEuler(Speed * Host.Current.Clock.Delta);
        node.LocalRotation = Quaternion.Normalize(node.LocalRotation * turn);
    }
}
