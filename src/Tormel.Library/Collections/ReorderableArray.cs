using System.Collections.ObjectModel;

namespace Tormel.Library.Collections;

/// <summary>A list in a file whose order designers choose; each kind of list is a class of its own.</summary>
public abstract class ReorderableArray<T> : Collection<T>, ICloneable
{
    protected ReorderableArray() { }

    /// <param name="length">How many are expected; the list begins empty.</param>
    protected ReorderableArray(int length)
        : base(new List<T>(length)) { }

    public int Length => Count;

    /// <summary>A plain list of the same elements.</summary>
    public object Clone() => new List<T>(this);

    public void CopyFrom(IEnumerable<T> elements)
    {
        Clear();
        foreach (var element in elements)
            Add(element);
    }

    public T[] ToArray() => [.. this];
}
