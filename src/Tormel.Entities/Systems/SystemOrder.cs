namespace Tormel.Entities;

/// <summary>A system and where its owner wants it to run.</summary>
sealed record Placement(
    ISystem System,
    Type? Folder = null,
    Type? After = null,
    Type? Before = null
);

/// <summary>What a list of systems will hold after its next commit, and what it has put into other lists.</summary>
sealed class SystemOrder
{
    readonly List<Placement> wanted = [];
    readonly List<Placement> outgoing = [];
    readonly List<(Placement Placement, SystemOrder Target)> sent = [];

    public void Add(Placement placement) => wanted.Add(placement);

    public void Send(Placement placement) => outgoing.Add(placement);

    public void Remove(ISystem system)
    {
        if (wanted.Find(placement => placement.System == system) is not { } found)
            return;
        wanted.Remove(found);
        if (system is Systems removed)
            foreach (var list in ListsIn(removed))
                list.Order.CallBack();
    }

    /// <summary>Its guests in other lists leave with it. Should it come back, so will they.</summary>
    void CallBack()
    {
        foreach (var (placement, target) in sent)
        {
            target.wanted.Remove(placement);
            outgoing.Add(placement);
        }
        sent.Clear();
    }

    /// <summary>Moves all systems meant for other lists of the tree there, and returns the lists of the tree.</summary>
    public static IReadOnlyList<Systems> Deliver(Systems root)
    {
        var lists = ListsIn(root);
        for (var i = 0; i < lists.Count; i++)
        {
            var sender = lists[i].Order;
            foreach (var placement in sender.outgoing.ToArray())
            {
                if (lists.Find(list => placement.Folder!.IsInstanceOfType(list)) is not { } folder)
                    continue;
                folder.Order.wanted.Add(placement);
                sender.outgoing.Remove(placement);
                sender.sent.Add((placement, folder.Order));
                if (placement.System is Systems guest)
                    lists.AddRange(ListsIn(guest));
            }
        }
        return lists;
    }

    /// <summary>What still waits for a list to be put into.</summary>
    public IEnumerable<Placement> Undelivered => outgoing;

    /// <summary>The list and whatever lists it holds, first added first.</summary>
    static List<Systems> ListsIn(Systems root)
    {
        var lists = new List<Systems>();
        Walk(root);
        return lists;

        void Walk(Systems list)
        {
            lists.Add(list);
            foreach (var placement in list.Order.wanted)
                if (placement.System is Systems inner)
                    Walk(inner);
        }
    }

    /// <summary>In the order of adding, but each after all that must run before it.</summary>
    public ISystem[] Sort()
    {
        var sorted = new List<ISystem>(wanted.Count);
        var done = new HashSet<Placement>(ReferenceEqualityComparer.Instance);
        var begun = new HashSet<Placement>(ReferenceEqualityComparer.Instance);
        foreach (var placement in wanted)
            Visit(placement);
        return [.. sorted];

        void Visit(Placement placement)
        {
            if (done.Contains(placement))
                return;
            if (!begun.Add(placement))
                throw new EntityException(
                    $"{placement.System} would have to run before itself!",
                    "Change what it is inserted after or before."
                );
            foreach (var other in wanted)
                if (other != placement && MustPrecede(other, placement))
                    Visit(other);
            done.Add(placement);
            sorted.Add(placement.System);
        }
    }

    static bool MustPrecede(Placement first, Placement second) =>
        second.After?.IsInstanceOfType(first.System) == true
        || first.Before?.IsInstanceOfType(second.System) == true;
}
