using System.Numerics;

namespace Tormel.Engine.Scene;

/// <summary>A box that rays can hit; it moves, turns and grows with its node.</summary>
public sealed class BoxCollider : Behaviour
{
    Vector3 center;
    Vector3 size = Vector3.One;

    public Vector3 Center
    {
        get => center;
        set
        {
            center = value;
            Moved();
        }
    }

    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            Moved();
        }
    }

    /// <summary>Its place in the list of all colliders; -1 while it can't be hit.</summary>
    internal int Index { get; set; } = -1;

    /// <summary>Its place among those that wait to be measured again, or -1.</summary>
    internal int MovedIndex { get; set; } = -1;
    internal bool HasMoved => MovedIndex >= 0;

    /// <summary>From a cube of size 1 about the origin to the box in the world.</summary>
    internal Matrix4x4 ToWorld =>
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(center) * Node.World;

    protected override void OnEnable() => Node.Tree!.Colliders.Add(this);

    protected override void OnDisable() => Node.Tree!.Colliders.Remove(this);

    internal void Moved()
    {
        if (Index >= 0 && !HasMoved)
            Node.Tree!.Colliders.Remeasure(this);
    }
}
