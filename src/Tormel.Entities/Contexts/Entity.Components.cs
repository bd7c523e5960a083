using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>What it carries. The generated accessors are made of these operations.</summary>
public abstract partial class Entity
{
    /// <summary>The components that it has had since it was created.</summary>
    ComponentList known;

    public bool HasComponent(int index) => columns[index].IsOn(Place);

    public IComponent GetComponent(int index) =>
        columns[index][Place] ?? throw Missing(index, "get");

    /// <summary>The components that it carries, in their order.</summary>
    List<int> Carried()
    {
        var carried = new List<int>();
        for (var i = 0; i < known.Count; i++)
            if (HasComponent(known[i]))
                carried.Add(known[i]);
        carried.Sort();
        return carried;
    }

    internal bool IsEmpty
    {
        get
        {
            for (var i = 0; i < known.Count; i++)
                if (HasComponent(known[i]))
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

    /// <summary>Puts the component on.</summary>
    /// <returns>Its record, to be filled before <see cref="EndAdd"/>.</returns>
    protected IComponent BeginAdd(int index)
    {
        ref var column = ref Column(index);
        return column.Fill(ref NumberToAdd(ref column, index));
    }

    ref int NumberToAdd(ref ComponentColumn column, int index)
    {
        ref var number = ref column.NumberAt(Place);
        if (number > 0 || !isEnabled)
            throw isEnabled ? AddedTwice(index) : Destroyed(index, "add");
        if (number == 0)
            known.Add(index);
        return ref number;
    }

    protected void EndAdd(int index)
    {
        ref var column = ref Column(index);
        if (column.HasGroups)
            TellAdded(ref column, index);
    }

    void TellAdded(ref ComponentColumn column, int index)
    {
        if (!column.IsWatched)
        {
            column.Members!.Enter(this);
            return;
        }
        if (column.Guards.Length != 0)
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
            number = ComponentColumn.Gone;
            throw;
        }
    }

    /// <summary>Gives a component that is on another record.</summary>
    /// <returns>The record, to be filled before <see cref="EndReplace"/>; null when the component isn't on.</returns>
    protected IComponent? BeginReplace(int index) => Column(index).Swap(Place);

    protected void EndReplace(int index)
    {
        ref var column = ref Column(index);
        if (column.NeedsCare)
            TellReplaced(ref column, index);
        else
            column.Collector?.Collect(this);
    }

    void TellReplaced(ref ComponentColumn column, int index)
    {
        if (column.Guards.Length != 0)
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
            column.Swap(Place);
            throw;
        }
    }

    protected internal void RemoveComponent(int index)
    {
        ref var column = ref Column(index);
        if (!column.IsOn(Place))
            throw isEnabled ? Missing(index, "remove") : Destroyed(index, "remove");
        if (column.Guards.Length != 0)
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
            NumberToAdd(ref column, index) = 1;
            EndAdd(index);
        }
        else if (column.IsWatched)
            RemoveComponent(index);
        else
            TakeOff(ref column, index);
    }

    void TakeOff(ref ComponentColumn column, int index)
    {
        var number = column.Take(Place);
        if (column.IsWatched)
            TellRemoved(ref column, index, column.Record(number));
        else
            column.Members?.Leave(this);
        column.GiveBack(number);
    }

    void TellRemoved(ref ComponentColumn column, int index, IComponent record)
    {
        foreach (var group in column.Groups)
            group.Removed(this, index, record);
    }

    void TakeAllOff()
    {
        var place = Place;
        for (var i = known.Count - 1; i >= 0; i--)
        {
            var index = known[i];
            ref var column = ref Column(index);
            if (column.HasGroups && column.IsOn(place))
                TakeOff(ref column, index);
            var number = column.Forget(place);
            if (number > 0)
                column.GiveBack(number);
        }
        known.Clear();
    }

    void AskGuards(ref ComponentColumn column, int index, bool present)
    {
        foreach (var guard in column.Guards)
            guard.Check(this, index, column[Place]!, present);
    }
}
