namespace Tormel.Entities;

/// <summary>
/// Remembers which entities changed, each once, in the order of their first change. It keeps them also when what it
/// waited for is undone, and retains them, so that they can still be told apart when somebody asks.
/// </summary>
public abstract class Collector
{
    ulong[] seen = [];

    private protected Entity[] Entities;

    /// <summary>How many entities changed since it was last emptied.</summary>
    public int Count { get; private set; }

    private protected Collector() => Entities = NewArray(4);

    private protected abstract Entity[] NewArray(int length);

    internal void Collect(Entity entity)
    {
        var word = entity.Place >> 6;
        var bit = 1UL << entity.Place;
        if (word >= seen.Length)
            Array.Resize(ref seen, Math.Max(word + 1, seen.Length * 2));
        if ((seen[word] & bit) != 0)
            return;
        seen[word] |= bit;
        entity.Hold();
        if (Count == Entities.Length)
        {
            var more = NewArray(Count * 2);
            Array.Copy(Entities, more, Count);
            Entities = more;
        }
        if (Entities[Count] != entity)
            Entities[Count] = entity;
        Count++;
    }

    public void Clear()
    {
        var count = Count;
        Forget();
        for (var i = 0; i < count; i++)
            Entities[i].LetGo();
    }

    /// <summary>Empties it, and leaves it to the caller to let go of the entities.</summary>
    private protected void Forget()
    {
        for (var i = 0; i < Count; i++)
            seen[Entities[i].Place >> 6] = 0;
        Count = 0;
    }
}
