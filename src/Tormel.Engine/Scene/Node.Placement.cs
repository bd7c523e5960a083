using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tormel.Engine.Scene;

// World placements are worked out when somebody asks for them: a change only marks what hangs on it as old.
public partial class Node
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    bool worldIsOld = true;

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            Moved();
            PlacementChanged();
        }
    }

    /// <summary>
    /// Its place as far as it was chosen: for an element the distance from where the layout puts it. Animations move
    /// this, so that a resized window doesn't disturb them.
    /// </summary>
    public virtual Vector3 LocalOffset
    {
        get => LocalPosition;
        set => LocalPosition = value;
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            Moved();
            PlacementChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            Moved();
            PlacementChanged();
        }
    }

    /// <summary>Local to world, for row vectors as in System.Numerics.</summary>
    public virtual Matrix4x4 World
    {
        // Compiled beforehand, code can't use what this processor does with matrices: it would be many times slower
        // until the runtime gets round to compiling it anew.
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        get
        {
            if (worldIsOld)
            {
                var local = Matrix4x4.CreateFromQuaternion(localRotation);
                local.X *= localScale.X;
                local.Y *= localScale.Y;
                local.Z *= localScale.Z;
                local.Translation = localPosition;
                world = Parent == null ? local : local * Parent.World;
                worldIsOld = false;
            }
            return world;
        }
    }

    public virtual Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>Size in the world along its own axes.</summary>
    public Vector3 WorldScale => Parent == null ? localScale : Parent.WorldScale * localScale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, World);

    /// <summary>The middle of the node for every point while it is squeezed to nothing.</summary>
    public Vector3 ToLocal(Vector3 worldPoint) =>
        Matrix4x4.Invert(World, out var inverse)
            ? Vector3.Transform(worldPoint, inverse)
            : Vector3.Zero;

    (Vector3 Position, Quaternion Rotation, Vector3 Scale) WorldPlacement
    {
        get => (Position, Rotation, WorldScale);
        set
        {
            Position = value.Position;
            Rotation = value.Rotation;
            // A size can't be kept in a parent that has none.
            var outer = Parent?.WorldScale ?? Vector3.One;
            if (outer.X * outer.Y * outer.Z != 0 && WorldScale != value.Scale)
                LocalScale = value.Scale / outer;
        }
    }

    /// <summary>It was itself moved, turned or scaled, not one of its parents.</summary>
    protected virtual void PlacementChanged() { }

    /// <summary>Marks its placement in the world, and that of all that is in it, as old.</summary>
    protected void Moved()
    {
        // What stands in a node that has moved has moved too, so an old node has no fresh children.
        if (worldIsOld)
            return;
        worldIsOld = true;
        foreach (var behaviour in behaviours)
            if (behaviour is BoxCollider collider)
                collider.Moved();
        foreach (var child in children)
            child.Moved();
    }
}
