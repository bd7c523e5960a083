using System.Numerics;

namespace Tormel.Engine.Scene;

/// <summary>
/// A thing in the scene: a place in the tree, a placement in space and behaviours. Left-handed axes:
/// x right, y up, z away from the player.
/// </summary>
public class Node
{
    readonly List<Node> children = [];
    readonly List<Behaviour> behaviours = [];
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    bool worldIsOld = true;
    bool active = true;

    public string Name { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Behaviour> Behaviours => behaviours;
    public SceneTree? Tree { get; internal set; }
    public int Layer { get; set; }

    /// <summary>False from the moment <see cref="Destroy"/> is called. Ask this, not for null.</summary>
    public bool IsAlive { get; private set; } = true;

    public Node(string name = "", Node? parent = null)
    {
        Name = name;
        if (parent != null)
            SetParent(parent, keepWorld: false);
    }

    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            ActiveChanged();
            RefreshBehaviours();
        }
    }

    public bool ActiveInHierarchy =>
        active && Tree != null && (Parent == null || Parent.ActiveInHierarchy);

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent)
                return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            parent.ChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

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
        get
        {
            if (worldIsOld)
            {
                var local =
                    Matrix4x4.CreateScale(localScale)
                    * Matrix4x4.CreateFromQuaternion(localRotation)
                    * Matrix4x4.CreateTranslation(localPosition);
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

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, World);

    public Vector3 ToLocal(Vector3 worldPoint) =>
        Matrix4x4.Invert(World, out var inverse)
            ? Vector3.Transform(worldPoint, inverse)
            : Vector3.Zero;

    public void SetParent(Node? parent, bool keepWorld = true)
    {
        if (parent == Parent)
            return;
        var position = keepWorld ? Position : default;
        var rotation = keepWorld ? Rotation : default;
        if (Parent is { } old)
        {
            old.children.Remove(this);
            old.ChildrenChanged();
        }
        else
            Tree?.Roots.Remove(this);
        Parent = parent;
        if (parent != null)
        {
            parent.children.Add(this);
            parent.ChildrenChanged();
            EnterTree(parent.Tree);
        }
        else
            Tree?.Roots.Add(this);
        if (keepWorld)
        {
            Position = position;
            Rotation = rotation;
        }
        Moved();
        RefreshBehaviours();
    }

    public T Add<T>()
        where T : Behaviour, new() => Add(new T());

    public T Add<T>(T behaviour)
        where T : Behaviour
    {
        behaviour.Node = this;
        behaviours.Add(behaviour);
        behaviour.Refresh();
        return behaviour;
    }

    public T? Get<T>()
        where T : class
    {
        foreach (var behaviour in behaviours)
            if (behaviour is T found)
                return found;
        return this as T;
    }

    public T? GetInParents<T>()
        where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
            if (child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Adds every behaviour (or node) of a kind below and at this node to <paramref name="found"/>.</summary>
    public void CollectInChildren<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !active)
            return;
        if (this is T self)
            found.Add(self);
        foreach (var behaviour in behaviours)
            if (behaviour is T match)
                found.Add(match);
        foreach (var child in children)
            child.CollectInChildren(found, includeInactive);
    }

    public Node? Find(string name)
    {
        foreach (var child in children)
            if (child.Name == name)
                return child;
        foreach (var child in children)
            if (child.Find(name) is { } found)
                return found;
        return null;
    }

    /// <summary>The node counts as gone at once; behaviours hear of it now, the tree forgets it after the step.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        DestroySubtree();
        if (Parent is { } parent)
        {
            parent.children.Remove(this);
            parent.ChildrenChanged();
            Parent = null;
        }
        else
            Tree?.Roots.Remove(this);
    }

    void DestroySubtree()
    {
        for (var i = children.Count - 1; i >= 0; i--)
            children[i].DestroySubtree();
        for (var i = behaviours.Count - 1; i >= 0; i--)
            behaviours[i].Destroy();
        IsAlive = false;
        Destroyed();
    }

    protected virtual void Destroyed() { }

    protected virtual void ChildrenChanged() { }

    /// <summary>It was itself moved, turned or scaled, not one of its parents.</summary>
    protected virtual void PlacementChanged() { }

    protected virtual void ActiveChanged() { }

    protected virtual void Moved()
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

    internal void EnterTree(SceneTree? tree)
    {
        if (Tree == tree)
            return;
        Tree = tree;
        foreach (var child in children)
            child.EnterTree(tree);
    }

    internal void RefreshBehaviours()
    {
        for (var i = 0; i < behaviours.Count; i++)
            behaviours[i].Refresh();
        for (var i = 0; i < children.Count; i++)
            children[i].RefreshBehaviours();
    }

    public override string ToString() => Name;
}
