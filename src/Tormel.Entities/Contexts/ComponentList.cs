/*
 * Keeps component numbers as ushorts, 14 inside the struct and the rest in an array that is made
 * when a fifteenth comes. A copy has its own Count, so change the list only by reference.
 */
using System.Runtime.CompilerServices;

namespace Tormel.Entities;

/// <summary>A growing list of components. The first few stand in the list itself.</summary>
struct ComponentList
{
    const int FewLength = 14;

    [InlineArray(FewLength)]
    struct Few
    {
        ushort first;
    }

    Few few;
    ushort[]? more;

    public int Count { get; private set; }

    public readonly int this[int position] =>
        (uint)position < FewLength ? few[position] : more![position - FewLength];

    public void Add(int component)
    {
        var position = Count;
        if ((uint)position < FewLength)
            few[position] = (ushort)component;
        else
            AddToMore(component, position - FewLength);
        Count = position + 1;
    }

    void AddToMore(int component, int position)
    {
        // At position 0 the array gets 14 items; once they are full, position is 14 and it grows
        // to 28.
        if (more is null || position == more.Length)
            Array.Resize(ref more, Math.Max(FewLength, position * 2));
        more[position] = (ushort)component;
    }

    /// <summary>The last one takes its place.</summary>
    public void RemoveAt(int position)
    {
        // Count falls first, so this reads the last item. Order isn't kept: a walk that removes
        // must go from the back.
        var last = (ushort)this[--Count];
        if ((uint)position < FewLength)
            few[position] = last;
        else
            more![position - FewLength] = last;
    }
}
