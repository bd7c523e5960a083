using System.Numerics;

namespace Tormel.Engine.Scene;

/// <summary>A box that rays can hit; it moves, turns and grows with its node.</summary>
public sealed class BoxCollider : Behaviour
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;
}

public readonly record struct Hit(BoxCollider Collider, Vector3 Point, float Distance)
{
    public Node Node => Collider.Node;
}

/// <summary>All enabled colliders of a scene.</summary>
public sealed class Colliders
{
    /// <summary>The nearest hit within a distance.</summary>
    public bool Ray(Ray ray, out Hit nearest, float distance = 1000) =>
        throw new NotImplementedException();

    /// <summary>Every collider that a box meets on its way, nearest first.</summary>
    public void BoxAll(
        Vector3 center,
        Vector3 half,
        Vector3 direction,
        float distance,
        List<Hit> hits
    ) => throw new NotImplementedException();
}
