using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>
/// The entities that match, in the order in which they came in. Who leaves makes a hole, and the holes are closed
/// when somebody next looks.
/// </summary>
public abstract class Group
{
    const int SearchedLength = 8;

    readonly Matcher matcher;
    readonly ComponentColumn[] columns;
    int[]? places;
    int length;
    int holes;
    int walks;

    private protected Entity?[] Members;

    Collector[] whenAdded = [];
    Collector[] whenRemoved = [];
    IGroupObserver[] observers = [];

    /// <summary>How many entities are in it.</summary>
    public int Count => length - holes;

    /// <summary>Somebody wants to hear of its members.</summary>
    bool isHeard;

    private protected Group(Matcher matcher, ComponentColumn[] columns)
    {
        this.matcher = matcher;
        this.columns = columns;
        Members = NewArray(4);
    }

    private protected abstract Entity?[] NewArray(int length);

    /// <summary>An entity has got one of the components that the group asks for.</summary>
    internal void Added(Entity entity, int component)
    {
        if (!matcher.IsSingle)
        {
            Settle(entity, component, null);
            return;
        }
        Enter(entity);
        if (isHeard)
            TellEntered(entity, component);
    }

    internal void Removed(Entity entity, int component, IComponent record)
    {
        if (!matcher.IsSingle)
        {
            Settle(entity, component, record);
            return;
        }
        Leave(entity, PlaceOf(entity));
        if (isHeard)
            TellLeft(entity, component, record);
    }

    void Settle(Entity entity, int component, IComponent? removed)
    {
        var place = PlaceOf(entity);
        // Somebody who is being destroyed only leaves, whatever is taken off first.
        var matches = entity.isEnabled && matcher.Matches(entity);
        if (matches == place >= 0)
            return;
        if (matches)
        {
            Enter(entity);
            TellEntered(entity, component, removed);
        }
        else
        {
            Leave(entity, place);
            TellLeft(entity, component, removed);
        }
    }

    void TellEntered(Entity entity, int component, IComponent? removed = null)
    {
        foreach (var collector in whenAdded)
            collector.Collect(entity);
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
        if (!matcher.IsSingle && !matcher.Matches(entity))
            return;
        foreach (var collector in whenRemoved)
            collector.Collect(entity);
        foreach (var collector in whenAdded)
            collector.Collect(entity);
        foreach (var observer in observers)
            observer.Replaced(entity, previous, entity.GetComponent(component));
    }

    internal void Enter(Entity entity)
    {
        if (length == Members.Length)
            MakeRoom();
        if (places is { } all)
        {
            if (entity.Place >= all.Length)
                all = MakePlacesFor(entity);
            all[entity.Place] = length + 1;
        }
        // Only entities of its context come here, so the array's type needs no check.
        Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(Members), length) = entity;
        length++;
    }

    void Leave(Entity entity, int place)
    {
        if (places is { } all)
            all[entity.Place] = 0;
        Members[place] = null;
        if (++holes == length && walks == 0)
            length = holes = 0;
    }

    /// <summary>In a short group searching is quick; a longer one remembers where everybody stands.</summary>
    int PlaceOf(Entity entity)
    {
        if (places is { } all)
            return (uint)entity.Place < (uint)all.Length ? all[entity.Place] - 1 : -1;
        for (var place = 0; place < length; place++)
            if (Members[place] == entity)
                return place;
        return -1;
    }

    int[] MakePlacesFor(Entity entity)
    {
        Array.Resize(ref places, Math.Max(entity.Place + 1, places!.Length * 2));
        return places;
    }

    void MakeRoom()
    {
        CloseHoles();
        if (length > Members.Length / 2)
        {
            var more = NewArray(Members.Length * 2);
            Array.Copy(Members, more, length);
            Members = more;
        }
        if (places is null && length > SearchedLength)
            NotePlaces();
    }

    void NotePlaces()
    {
        places = new int[length * 2];
        for (var place = 0; place < length; place++)
        {
            if (Members[place] is not { } entity)
                continue;
            if (entity.Place >= places.Length)
                MakePlacesFor(entity);
            places[entity.Place] = place + 1;
        }
    }

    /// <summary>Afterwards the members stand side by side, unless somebody walks over them: then nobody may move.</summary>
    private protected bool CloseHoles()
    {
        if (holes == 0)
            return true;
        if (walks > 0)
            return false;
        var to = 0;
        for (var place = 0; place < length; place++)
        {
            if (Members[place] is not { } entity)
                continue;
            if (places is not null)
                places[entity.Place] = to + 1;
            Members[to++] = entity;
        }
        Array.Clear(Members, to, holes);
        length = to;
        holes = 0;
        return true;
    }

    internal bool Contains(Entity entity) => matcher.Matches(entity);

    /// <returns>How far the walk goes: who comes in later is not met.</returns>
    internal int BeginWalk()
    {
        CloseHoles();
        walks++;
        return length;
    }

    internal void EndWalk() => walks--;

    internal void Connect(Collector collector, Change change)
    {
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
        isHeard = whenAdded.Length + whenRemoved.Length + observers.Length > 0;
        foreach (var component in matcher.Components)
            columns[component].Refresh();
    }

    /// <summary>The collectors that are all there is to tell of a replacement; null when there is more to it.</summary>
    internal Collector[]? CollectorsOfReplacement =>
        !isHeard ? []
        : matcher.IsSingle && observers.Length == 0 ? [.. whenRemoved.Union(whenAdded)]
        : null;

    public override string ToString() => $"Group({matcher})";
}
