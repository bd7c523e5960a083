using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>
/// Remembers which entities changed, each once, in the order of their first change. It keeps them also when what it
/// waited for is undone, and retains them, so that they can still be told apart when somebody asks.
/// </summary>
public abstract class Collector
{
    bool[] seen = [];

    private protected Entity[] Entities;

    /// <summary>How many entities changed since it was last emptied.</summary>
    public int Count { get; private set; }

    private protected Collector() => Entities = NewArray(4);

    private protected abstract Entity[] NewArray(int length);

    internal void Collect(Entity entity)
    {
        var place = entity.Place;
        var all = seen;
        if ((uint)place >= (uint)all.Length)
            all = MakeRoomFor(place);
        if (all[place])
            return;
        all[place] = true;
        entity.Hold();
        var collected = Entities;
        var count = Count;
        if (count == collected.Length)
            collected = MakeRoom();
        // Only entities of one context come here, so the array's type needs no check.
        ref var next = ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(collected), count);
        if (next != entity)
            next = entity;
        Count = count + 1;
    }

    bool[] MakeRoomFor(int place)
    {
        Array.Resize(ref seen, Math.Max(place + 1, seen.Length * 2));
        return seen;
    }

    Entity[] MakeRoom()
    {
        var more = NewArray(Count * 2);
        Array.Copy(Entities, more, Count);
        return Entities = more;
    }

    public void Clear()
    {
        var count = Count;
        Forget();
        LetGo(new ReadOnlySpan<Entity>(Entities, 0, count));
    }

    internal static void LetGo(ReadOnlySpan<Entity> entities)
    {
        foreach (var entity in entities)
            entity.LetGo();
    }

    /// <summary>Empties it, and leaves it to the caller to let go of the entities.</summary>
    private protected void Forget()
    {
        if (Count > seen.Length / 16)
            Array.Clear(seen);
        else
            for (var i = 0; i < Count; i++)
                seen[Entities[i].Place] = false;
        Count = 0;
    }
}
