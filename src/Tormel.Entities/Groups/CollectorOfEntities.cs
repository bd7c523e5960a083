using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <inheritdoc cref="Collector"/>
public sealed class Collector<TEntity> : Collector
    where TEntity : Entity
{
    readonly List<(Group<TEntity> Group, Change Change)> watched = [];
    bool active;

    internal Collector() { }

    private protected override Entity[] NewArray(int length) => new TEntity[length];

    internal void Watch(Group<TEntity> group, Change change) => watched.Add((group, change));

    public void Activate()
    {
        if (active)
            return;
        active = true;
        foreach (var (group, change) in watched)
        {
            if (change.HasFlag(Change.Added))
                group.WhenAdded = [.. group.WhenAdded, this];
            if (change.HasFlag(Change.Removed))
                group.WhenRemoved = [.. group.WhenRemoved, this];
        }
    }

    /// <summary>Stops collecting and drops what was collected.</summary>
    public void Deactivate()
    {
        active = false;
        foreach (var (group, _) in watched)
        {
            group.WhenAdded = Array.FindAll(group.WhenAdded, collector => collector != this);
            group.WhenRemoved = Array.FindAll(group.WhenRemoved, collector => collector != this);
        }
        Clear();
    }

    /// <summary>Hands over the collected entities, still held, and starts anew.</summary>
    internal void MoveTo(List<TEntity> list)
    {
        CollectionsMarshal.SetCount(list, Count);
        ((TEntity[])Entities).AsSpan(0, Count).CopyTo(CollectionsMarshal.AsSpan(list));
        Forget();
    }
}
