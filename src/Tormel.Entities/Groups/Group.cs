namespace Tormel.Entities;

/// <summary>
/// The entities that match, in the order in which they came in. Who leaves makes a hole, and the holes are closed
/// when somebody next looks.
/// </summary>
public abstract class Group
{
    const int SearchedLength = 8;

    readonly Matcher matcher;
    int[]? places;
    int length;
    int walks;

    private protected Entity?[] Members;

    internal Collector[] WhenAdded = [];
    internal Collector[] WhenRemoved = [];
    internal IGroupObserver[] Observers = [];

    /// <summary>How many entities are in it.</summary>
    public int Count { get; private set; }

    private protected Group(Matcher matcher)
    {
        this.matcher = matcher;
        Members = NewArray(4);
    }

    private protected abstract Entity?[] NewArray(int length);

    /// <summary>Tells all groups of a component that an entity has got or lost it.</summary>
    internal static void Changed(Group[] groups, Entity entity, int component, IComponent record)
    {
        if (groups.Length == 1)
        {
            groups[0].Report(groups[0].Settle(entity), entity, component, record);
            return;
        }
        // All groups are right before anybody hears of the change.
        Span<Change> changes = stackalloc Change[groups.Length];
        for (var i = 0; i < groups.Length; i++)
            changes[i] = groups[i].Settle(entity);
        for (var i = 0; i < groups.Length; i++)
            groups[i].Report(changes[i], entity, component, record);
    }

    internal void Replaced(Entity entity, int component, IComponent previous, IComponent record)
    {
        if (!matcher.IsSingle && !matcher.Matches(entity))
            return;
        foreach (var collector in WhenRemoved)
            collector.Collect(entity);
        foreach (var collector in WhenAdded)
            collector.Collect(entity);
        foreach (var observer in Observers)
            observer.Replaced(entity, component, previous, record);
    }

    Change Settle(Entity entity)
    {
        var place = PlaceOf(entity);
        var matches = matcher.Matches(entity);
        if (matches == place >= 0)
            return 0;
        if (matches)
        {
            Enter(entity);
            return Change.Added;
        }
        Leave(entity, place);
        return Change.Removed;
    }

    void Report(Change change, Entity entity, int component, IComponent record)
    {
        if (change == 0)
            return;
        foreach (var collector in change == Change.Added ? WhenAdded : WhenRemoved)
            collector.Collect(entity);
        foreach (var observer in Observers)
            if (change == Change.Added)
                observer.Entered(entity, component, record);
            else
                observer.Left(entity, component, record);
    }

    internal void Enter(Entity entity)
    {
        if (length == Members.Length)
            MakeRoom();
        if (places is not null)
            Note(entity, length);
        if (Members[length] != entity)
            Members[length] = entity;
        length++;
        Count++;
    }

    void Leave(Entity entity, int place)
    {
        if (places is not null)
            places[entity.Place] = 0;
        Members[place] = null;
        Count--;
        if (Count == 0 && walks == 0)
            length = 0;
    }

    /// <summary>In a short group searching is quick; a longer one remembers where everybody stands.</summary>
    int PlaceOf(Entity entity)
    {
        if (places is null)
            return Array.IndexOf(Members, entity, 0, length);
        return entity.Place < places.Length ? places[entity.Place] - 1 : -1;
    }

    void Note(Entity entity, int place)
    {
        if (entity.Place >= places!.Length)
            Array.Resize(ref places, Math.Max(entity.Place + 1, places.Length * 2));
        places[entity.Place] = place + 1;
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
        {
            places = new int[length * 2];
            for (var place = 0; place < length; place++)
                if (Members[place] is { } entity)
                    Note(entity, place);
        }
    }

    /// <summary>Afterwards the members stand side by side, unless somebody walks over them: then nobody may move.</summary>
    private protected bool CloseHoles()
    {
        if (Count == length)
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
        Array.Clear(Members, to, length - to);
        length = to;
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

    public override string ToString() => $"Group({matcher})";
}
