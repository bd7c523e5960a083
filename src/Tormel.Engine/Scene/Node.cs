namespace Tormel.Engine.Scene;

/// <summary>
/// A thing in the scene: a place in the tree, a placement in space and behaviours. Left-handed axes:
/// x right, y up, z away from the player.
/// </summary>
public partial class Node
{
    readonly List<Node> children = [];
    readonly List<Behaviour> behaviours = [];
    bool active = true;

    public string Name { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Behaviour> Behaviours => behaviours;

    /// <summary>The scene it is in; null outside of any.</summary>
    public SceneTree? Tree { get; private set; }
    public int Layer { get; set; }

    /// <summary>False from the moment <see cref="Destroy"/> is called. Ask this, not for null.</summary>
    public bool IsAlive { get; private set; } = true;

    public Node(string name = "", Node? parent = null)
    {
        Name = name;
        if (parent != null)
            SetParent(parent, keepWorld: false);
    }

    /// <summary>Its own switch; see <see cref="ActiveInHierarchy"/> for whether it takes part in the game.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            ActiveChanged();
            RefreshActive();
        }
    }

    /// <summary>It is in a scene, and neither it nor a parent is switched off.</summary>
    public bool ActiveInHierarchy { get; private set; }

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
                return;
            var place = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings[place] == this)
                return;
            siblings.Remove(this);
            siblings.Insert(place, this);
            Parent?.ChildrenChanged();
        }
    }

    List<Node>? Siblings => Parent?.children ?? Tree?.RootList;

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>
    /// Hangs it under another node, or beside the roots of its scene. What is put into a node that is gone is gone
    /// itself.
    /// </summary>
    public void SetParent(Node? parent, bool keepWorld = true)
    {
        if (parent == Parent || !IsAlive)
            return;
        for (var above = parent; above != null; above = above.Parent)
            if (above == this)
                throw new ArgumentException($"{Name} can't hang under itself.", nameof(parent));
        if (parent is { IsAlive: false })
        {
            Destroy();
            return;
        }
        var placement = keepWorld ? WorldPlacement : default;
        var tree = parent == null ? Tree : parent.Tree;
        if (tree != Tree)
        {
            SetActive(false);
            if (!IsAlive)
                return;
        }
        Leave();
        Parent = parent;
        EnterTree(tree);
        Siblings?.Add(this);
        if (keepWorld)
            WorldPlacement = placement;
        Moved();
        parent?.ChildrenChanged();
        RefreshActive();
    }

    public T Add<T>()
        where T : Behaviour, new() => Add(new T());

    public T Add<T>(T behaviour)
        where T : Behaviour
    {
        behaviour.Join(this);
        behaviours.Add(behaviour);
        behaviour.Refresh();
        return behaviour;
    }

    /// <summary>Ends a behaviour of this node.</summary>
    public void Remove(Behaviour behaviour)
    {
        if (behaviours.Remove(behaviour))
            behaviour.Destroy();
    }

    /// <summary>The node counts as gone at once, with all that is in it, and its behaviours hear of it now.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        Die();
        Bury();
        Leave();
        Parent = null;
    }

    protected virtual void Destroyed() { }

    protected virtual void ChildrenChanged() { }

    /// <summary>Its own switch was turned.</summary>
    protected virtual void ActiveChanged() { }

    internal void EnterTree(SceneTree? tree)
    {
        if (Tree == tree)
            return;
        Tree = tree;
        foreach (var child in children)
            child.EnterTree(tree);
    }

    internal void RefreshActive() =>
        SetActive(
            active && IsAlive && Tree != null && (Parent == null || Parent.ActiveInHierarchy)
        );

    void SetActive(bool now)
    {
        if (ActiveInHierarchy == now)
            return;
        ActiveInHierarchy = now;
        // What hears of it may add, move and destroy others: then the row is gone through once more, which does
        // nothing to those that know already.
        for (var i = 0; i < behaviours.Count; i++)
        {
            var behaviour = behaviours[i];
            behaviour.Refresh();
            if (i < behaviours.Count && behaviours[i] != behaviour)
                i = -1;
        }
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            child.RefreshActive();
            if (i < children.Count && children[i] != child)
                i = -1;
        }
    }

    void Leave()
    {
        Siblings?.Remove(this);
        Parent?.ChildrenChanged();
    }

    void Die()
    {
        IsAlive = false;
        foreach (var child in children)
            child.Die();
    }

    void Bury()
    {
        for (var i = children.Count - 1; i >= 0; i--)
            children[i].Bury();
        for (var i = behaviours.Count - 1; i >= 0; i = Math.Min(i, behaviours.Count) - 1)
            behaviours[i].Destroy();
        ActiveInHierarchy = false;
        Destroyed();
    }

    public override string ToString() => Name;
}
