using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>
/// Remembers who changed: nobody twice, and who changed first comes first. It keeps them also when what it
/// waited for is undone. One that is destroyed meanwhile isn't used again, so that it can still be told apart.
/// </summary>
public abstract class Collector
{
    enum Mark : byte
    {
        None,
        Collected,
        Kept,
    }

    readonly Context context;
    Mark[] marks = [];
    Entity[] entities;

    /// <summary>What was taken last, to be written over by the next.</summary>
    Entity[] taken;

    /// <summary>How many of the collected are at their end.</summary>
    int kept;

    /// <summary>How many entities changed since it was last emptied.</summary>
    public int Count { get; private set; }

    private protected Collector(Context context)
    {
        this.context = context;
        entities = NewArray(4);
        taken = NewArray(4);
    }

    private protected abstract Entity[] NewArray(int length);

    internal void Collect(Entity entity)
    {
        var place = entity.Place;
        var all = marks;
        if ((uint)place >= (uint)all.Length)
            all = MakeRoomFor(place);
        ref var mark = ref all[place];
        if (mark != Mark.None)
            return;
        mark = Mark.Collected;
        var collected = entities;
        var count = Count;
        if (count == collected.Length)
            collected = MakeRoom();
        ref var next = ref At(collected, count);
        if (next != entity)
            next = entity;
        Count = count + 1;
    }

    /// <summary>An entity is at its end: if it was collected, its object is retained.</summary>
    internal void Keep(Entity entity)
    {
        if ((uint)entity.Place >= (uint)marks.Length || marks[entity.Place] != Mark.Collected)
            return;
        marks[entity.Place] = Mark.Kept;
        entity.Hold();
        kept++;
    }

    /// <summary>An item that is there. Only entities of one context come here, so the array's type needs no check.</summary>
    static ref T At<T>(T[] array, int index) =>
        ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(array), (nint)(uint)index);

    [MethodImpl(MethodImplOptions.NoInlining)]
    Mark[] MakeRoomFor(int place)
    {
        Array.Resize(ref marks, Math.Max(place + 1, marks.Length * 2));
        return marks;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    Entity[] MakeRoom()
    {
        var more = NewArray(Count * 2);
        Array.Copy(entities, more, Count);
        return entities = more;
    }

    public void Clear()
    {
        if (kept > 0)
            LetGo();
        if (Count > marks.Length / 16)
            Array.Clear(marks);
        else
            foreach (var entity in new ReadOnlySpan<Entity>(entities, 0, Count))
                marks[entity.Place] = Mark.None;
        Count = 0;
    }

    void LetGo()
    {
        kept = 0;
        foreach (var entity in new ReadOnlySpan<Entity>(entities, 0, Count))
            if (marks[entity.Place] == Mark.Kept)
                entity.LetGo();
    }

    /// <summary>Hands over what was collected and begins anew. Nobody is used again before <see cref="EndRun"/>.</summary>
    private protected Entity[] BeginRun()
    {
        context.BeginRun();
        Clear();
        (entities, taken) = (taken, entities);
        return taken;
    }

    internal void EndRun() => context.EndRun();
}
