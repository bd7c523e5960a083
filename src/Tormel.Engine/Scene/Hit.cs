using System.Numerics;

namespace Tormel.Engine.Scene;

public readonly record struct Hit(BoxCollider Collider, Vector3 Point, float Distance)
{
    public Node Node => Collider.Node;
}
