namespace Tormel.Engine.Scene;

public partial class Node
{
    /// <summary>Its first behaviour of a kind, or the node itself.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var behaviour in behaviours)
            if (behaviour is T found)
                return found;
        return this as T;
    }

    /// <summary>From this node upwards.</summary>
    public T? GetInParents<T>()
        where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>From this node downwards.</summary>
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

    /// <summary>The nearest node of that name below this one.</summary>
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
}
