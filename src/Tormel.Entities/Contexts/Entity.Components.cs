using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>What it carries. The generated accessors are made of these operations.</summary>
public abstract partial class Entity
{
    /// <summary>All components that it carries, and some that it did: their columns have a number for it.</summary>
    ref ComponentList Known => ref context.Known[Place];

    public bool HasComponent(int index) => columns[index].IsOn(Place);

    public IComponent GetComponent(int index) =>
        columns[index][Place] ?? throw Missing(index, "get");

    /// <inheritdoc cref="HasComponent"/>
    protected bool Has(int index) => Column(index).IsOn(Place);

    /// <inheritdoc cref="GetComponent"/>
    protected IComponent Get(int index)
    {
        ref var column = ref Column(index);
        var number = column.NumberOf(Place);
        return number > 0 ? column.Record(number) : throw Missing(index, "get");
    }

    /// <summary>The components that it carries, in their order.</summary>
    List<int> Carried()
    {
        var carried = new List<int>();
        for (var i = 0; i < Known.Count; i++)
            if (HasComponent(Known[i]))
                carried.Add(Known[i]);
        carried.Sort();
        return carried;
    }

    internal bool IsEmpty
    {
        get
        {
            for (var i = 0; i < Known.Count; i++)
                if (HasComponent(Known[i]))
                    return false;
            return true;
        }
    }

    /// <param name="index">One of the generated numbers, so that nobody needs to check it.</param>
    ref ComponentColumn Column(int index) =>
        ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(columns), index);

    /// <summary>The listeners that it has for an event, and one more.</summary>
    protected List<TListener> ListenersWith<TListener>(int index, TListener listener)
        where TListener : IListener
    {
        var listeners = HasComponent(index)
            ? ((ListenerComponent<TListener>)GetComponent(index)).value
            : [];
        listeners.Add(listener);
        return listeners;
    }

    /// <summary>Puts the component on, with a record that is to be filled.</summary>
    /// <returns>Whom to <see cref="Tell"/> afterwards.</returns>
    protected NewRecord BeginAdd(int index)
    {
        ref var column = ref Column(index);
        ref var number = ref column.NumberAt(Place);
        number =
            number < -ComponentColumn.Flag && isEnabled ? -number : NewNumber(ref column, index);
        return new(column.Record(number), column.HasGroups ? News.Added : News.None);
    }

    /// <summary>Exchanges the record for one that is to be filled, or puts the component on.</summary>
    /// <inheritdoc cref="BeginAdd" path="returns"/>
    protected NewRecord BeginReplace(int index)
    {
        ref var column = ref Column(index);
        ref var number = ref column.NumberOf(Place);
        if (number <= 0)
            return BeginAdd(index);
        // Most often there is one collector, and it doesn't look at the record.
        if (column.Collector is not { } collector)
            return new(column.Swap(ref number), column.NeedsCare ? News.Replaced : News.None);
        collector.Collect(this);
        return new(column.Swap(ref number), News.None);
    }

    /// <summary>Lets everybody hear of the component, now that its record is filled.</summary>
    protected void Tell(int index, News news)
    {
        ref var column = ref Column(index);
        if (news == News.Added)
            TellAdded(ref column, index);
        else
            TellReplaced(ref column, index);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    int NewNumber(ref ComponentColumn column, int index)
    {
        CheckAdding(ref column, index);
        return column.TakeSpare();
    }

    void CheckAdding(ref ComponentColumn column, int index)
    {
        var number = column.NumberOf(Place);
        if (number > 0 || !isEnabled)
            throw isEnabled ? AddedTwice(index) : Destroyed(index, "add");
        if (number == 0)
            Known.Add(index);
    }

    void TellAdded(ref ComponentColumn column, int index)
    {
        if (!column.IsWatched)
        {
            column.Members!.Enter(this);
            return;
        }
        if (column.HasGuards)
            AskAboutAdding(ref column, index);
        foreach (var group in column.Groups)
            group.Added(this, index);
    }

    /// <summary>Nobody has heard of the component yet, so a refused one leaves no trace.</summary>
    void AskAboutAdding(ref ComponentColumn column, int index)
    {
        try
        {
            AskGuards(ref column, index, present: true);
        }
        catch
        {
            ref var number = ref column.NumberAt(Place);
            column.GiveBack(number);
            number = -ComponentColumn.Flag;
            throw;
        }
    }

    void TellReplaced(ref ComponentColumn column, int index)
    {
        if (column.HasGuards)
            AskAboutReplacing(ref column, index);
        var previous = column.TakeSpare();
        foreach (var group in column.Groups)
            group.Replaced(this, index, column.Record(previous));
        column.GiveBack(previous);
    }

    void AskAboutReplacing(ref ComponentColumn column, int index)
    {
        try
        {
            AskGuards(ref column, index, present: true);
        }
        catch
        {
            column.Swap(ref column.NumberAt(Place));
            throw;
        }
    }

    protected internal void RemoveComponent(int index)
    {
        ref var column = ref Column(index);
        if (!column.IsOn(Place))
            throw isEnabled ? Missing(index, "remove") : Destroyed(index, "remove");
        if (column.HasGuards)
            AskGuards(ref column, index, present: false);
        TakeOff(ref column, index);
    }

    /// <summary>Writing the value it has already changes nothing and tells nobody.</summary>
    protected internal void SetFlag(int index, bool value)
    {
        ref var column = ref Column(index);
        if (column.IsOn(Place) == value)
            return;
        if (value)
        {
            CheckAdding(ref column, index);
            column.NumberAt(Place) = ComponentColumn.Flag;
            if (column.HasGroups)
                TellAdded(ref column, index);
        }
        else if (column.IsWatched)
            RemoveComponent(index);
        else
            TakeOff(ref column, index);
    }

    void TakeOff(ref ComponentColumn column, int index)
    {
        ref var place = ref column.NumberOf(Place);
        var number = place;
        place = -ComponentColumn.Flag;
        if (column.HasGroups)
            TellRemoved(ref column, index, number);
        column.GiveBack(number);
    }

    void TellRemoved(ref ComponentColumn column, int index, int number)
    {
        if (!column.IsWatched)
        {
            column.Members!.Leave(this);
            return;
        }
        foreach (var group in column.Groups)
            group.Removed(this, index, column.Record(number));
    }

    /// <summary>What it carries at its end waits for it: it will mostly be used again for the same.</summary>
    void TakeAllOff()
    {
        ref var known = ref Known;
        for (var i = known.Count - 1; i >= 0; i--)
        {
            var index = known[i];
            ref var column = ref Column(index);
            ref var place = ref column.NumberOf(Place);
            var number = place;
            if (number > 0)
                place = -number;
            if (column.HasGroups)
                TellOfEnd(ref column, index, number);
            if (number > 0 && !column.HoldsThings)
                continue;
            column.Forget(ref place);
            known.RemoveAt(i);
        }
    }

    void TellOfEnd(ref ComponentColumn column, int index, int number)
    {
        if (number > 0)
            TellRemoved(ref column, index, number);
        foreach (var collector in column.Collectors)
            collector.Keep(this);
    }

    void AskGuards(ref ComponentColumn column, int index, bool present)
    {
        foreach (var guard in column.Guards)
            guard.Check(this, index, column[Place]!, present);
    }
}
