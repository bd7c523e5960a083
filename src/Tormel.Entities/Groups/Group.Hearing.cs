/*
 * Keeps membership in step with component changes and passes entries, exits and replacements on. A
 * group that counts moves an outsider's number in places by one for each component gained or lost,
 * and lets it in when the last missing one arrives; other groups ask the matcher again in Settle.
 * Membership is changed before anyone is told. Collectors come first and merely note the entity,
 * then observers get the record at once.
 */
namespace Tormel.Entities;

/// <summary>Who comes, who goes, and who hears of it.</summary>
public abstract partial class Group
{
    Collector[] whenAdded = [];
    Collector[] whenRemoved = [];
    IGroupObserver[] observers = [];

    /// <summary>Somebody wants to hear of its members.</summary>
    internal bool IsHeard { get; private set; }

    /// <summary>An entity has got one of the components that the group asks for.</summary>
    internal void Added(Entity entity, int component)
    {
        if (!counts)
        {
            Settle(entity, component, null);
            return;
        }
        ref var place = ref PlaceOf(entity);
        // In a group that asks for two components an outsider starts at -2: the first component
        // makes it -1, the second finds -1 and the entity enters.
        if (place < -1)
        {
            place++;
            return;
        }
        Enter(entity);
        if (IsHeard)
            TellEntered(entity, component);
    }

    internal void Removed(Entity entity, int component, IComponent record)
    {
        if (!counts)
        {
            Settle(entity, component, record);
            return;
        }
        ref var place = ref PlaceOf(entity);
        // The way back with two components: a member loses one and Leave writes -1, then losing
        // the other makes it -2.
        if (place < 0)
        {
            place--;
            return;
        }
        Leave(entity);
        if (IsHeard)
            TellLeft(entity, component, record);
    }

    void Settle(Entity entity, int component, IComponent? removed)
    {
        // Somebody who is being destroyed only leaves, whatever is taken off first.
        var matches = entity.isEnabled && matcher.Matches(entity);
        if (matches == IsIn(entity))
            return;
        if (matches)
        {
            Enter(entity);
            TellEntered(entity, component, removed);
        }
        else
        {
            Leave(entity);
            TellLeft(entity, component, removed);
        }
    }

    void TellEntered(Entity entity, int component, IComponent? removed = null)
    {
        foreach (var collector in whenAdded)
            collector.Collect(entity);
        // In Settle a removal can let an entity in. The component is gone from it by then, so the
        // removed record is told instead.
        foreach (var observer in observers)
            observer.Entered(entity, removed ?? entity.GetComponent(component));
    }

    void TellLeft(Entity entity, int component, IComponent? removed)
    {
        foreach (var collector in whenRemoved)
            collector.Collect(entity);
        foreach (var observer in observers)
            observer.Left(entity, removed ?? entity.GetComponent(component));
    }

    internal void Replaced(Entity entity, int component, IComponent previous)
    {
        if (!IsIn(entity))
            return;
        // A collector that waits for both changes is called twice, but its mark lets it take the
        // entity only once.
        foreach (var collector in whenRemoved)
            collector.Collect(entity);
        foreach (var collector in whenAdded)
            collector.Collect(entity);
        foreach (var observer in observers)
            observer.Replaced(entity, previous, entity.GetComponent(component));
    }

    internal void Connect(Collector collector, Change change)
    {
        // New arrays are made instead of changing the old ones, so a loop that is telling right
        // now goes on over the array it began with.
        if (change.HasFlag(Change.Added))
            whenAdded = [.. whenAdded, collector];
        if (change.HasFlag(Change.Removed))
            whenRemoved = [.. whenRemoved, collector];
        TellColumns();
    }

    internal void Disconnect(Collector collector)
    {
        whenAdded = Array.FindAll(whenAdded, other => other != collector);
        whenRemoved = Array.FindAll(whenRemoved, other => other != collector);
        TellColumns();
    }

    internal void Connect(IGroupObserver observer)
    {
        observers = [.. observers, observer];
        TellColumns();
    }

    /// <summary>Columns know who must hear of a replacement, so that most replacements ask no group.</summary>
    void TellColumns()
    {
        IsHeard = whenAdded.Length + whenRemoved.Length + observers.Length > 0;
        foreach (var component in matcher.Components)
            columns[component].Refresh();
    }

    /// <summary>
    /// Union drops duplicates, so a collector that waits for both changes can still be the only
    /// one.
    /// </summary>
    internal IEnumerable<Collector> Collectors => whenAdded.Union(whenRemoved);

    /// <summary>The collector that is the only one to hear of the members, if there is one.</summary>
    internal Collector? OnlyCollector =>
        observers.Length == 0 && Collectors.ToArray() is [var only] ? only : null;
}
