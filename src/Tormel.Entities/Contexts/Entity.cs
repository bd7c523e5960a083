using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>
/// A thing of the game: an identity that carries components. The accessors of its components are generated.
/// It is destroyed once, but its object is used again only when nobody retains it any more.
/// </summary>
public abstract partial class Entity
{
    Context context = null!;
    ComponentColumn[] columns = null!;
    List<object>? owners;
    int holds;

    /// <summary>The components that it has had since it was created.</summary>
    ushort[] known = [];
    int knownCount;

    /// <summary>Where the context keeps it. Never changes.</summary>
    internal int Place { get; private set; }

    /// <summary>Tells apart the lives of an object that is used again.</summary>
    public int creationIndex { get; private set; }

    /// <summary>False once it was destroyed.</summary>
    public bool isEnabled { get; private set; }

    internal void Settle(Context context, int place)
    {
        this.context = context;
        columns = context.Columns;
        Place = place;
    }

    internal void Enable(int creationIndex)
    {
        this.creationIndex = creationIndex;
        isEnabled = true;
        holds = 1;
    }

    /// <summary>Takes everything off it and gives it back. Whoever retains it still finds it, empty.</summary>
    public void Destroy()
    {
        if (!isEnabled)
            throw DestroyedTwice();
        isEnabled = false;
        if (knownCount != 0)
            TakeAllOff();
        LetGo();
    }

    void TakeAllOff()
    {
        for (var i = knownCount - 1; i >= 0; i--)
        {
            var index = known[i];
            ref var column = ref Column(index);
            ref var number = ref column.NumberAt(Place);
            if (number > 0)
                Detach(ref column, index, ref number);
            number = 0;
        }
        knownCount = 0;
    }

    /// <summary>Keeps the object from being used again, also after the entity was destroyed, until the release.</summary>
    public void Retain(object owner)
    {
        if (holds == 0)
            throw new EntityException(
                $"{owner} cannot retain {this}!",
                "It was given back long ago."
            );
        owners ??= [];
        if (owners.Contains(owner))
            throw new EntityException(
                $"{owner} retains {this} already!",
                "An owner retains an entity once."
            );
        owners.Add(owner);
        holds++;
    }

    public void Release(object owner)
    {
        if (owners is null || !owners.Remove(owner))
            throw new EntityException(
                $"{owner} cannot release {this}!",
                "Only an owner that retains it can."
            );
        LetGo();
    }

    internal bool IsRetained => owners?.Count > 0;

    internal bool IsEmpty => Carried().Count == 0;

    /// <summary>Like <see cref="Retain"/> for collectors, which know themselves what they hold.</summary>
    internal void Hold() => holds++;

    internal void LetGo()
    {
        if (--holds == 0)
            context.TakeBack(Place);
    }

    public bool HasComponent(int index) => Column(index).IsOn(Place);

    public IComponent GetComponent(int index) =>
        Column(index)[Place] ?? throw Missing(index, "get");

    /// <summary>The components that it carries, in their order.</summary>
    List<int> Carried()
    {
        var carried = new List<int>();
        foreach (var index in known.AsSpan(0, knownCount))
            if (HasComponent(index))
                carried.Add(index);
        carried.Sort();
        return carried;
    }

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
            Remember(index);
        return ref number;
    }

    void Remember(int index)
    {
        if (knownCount == known.Length)
            MakeRoomForKnown();
        known[knownCount++] = (ushort)index;
    }

    void MakeRoomForKnown() => Array.Resize(ref known, Math.Max(8, knownCount * 2));

    protected void EndAdd(int index)
    {
        ref var column = ref Column(index);
        if (column.Groups.Length != 0)
            TellAdded(ref column, index);
    }

    void TellAdded(ref ComponentColumn column, int index)
    {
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

    /// <param name="index">One of the generated numbers, so that nobody needs to check it.</param>
    ref ComponentColumn Column(int index) =>
        ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(columns), index);

    protected void EndReplace(int index)
    {
        ref var column = ref Column(index);
        if (column.NeedsCare)
            TellReplaced(ref column, index);
        else
            foreach (var collector in column.Collectors)
                collector.Collect(this);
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
        Detach(ref column, index, ref column.NumberAt(Place));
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
        else
            RemoveComponent(index);
    }

    void Detach(ref ComponentColumn column, int index, ref int number)
    {
        var removed = number;
        number = ComponentColumn.Gone;
        if (column.Groups.Length != 0)
            TellRemoved(ref column, index, column.Record(removed));
        if (!column.IsFlag)
            column.GiveBack(removed);
    }

    void TellRemoved(ref ComponentColumn column, int index, IComponent record)
    {
        foreach (var group in column.Groups)
            group.Removed(this, index, record);
    }

    void AskGuards(ref ComponentColumn column, int index, bool present)
    {
        foreach (var guard in column.Guards)
            guard.Check(this, index, column[Place]!, present);
    }

    EntityException DestroyedTwice() =>
        new($"Cannot destroy {this}!", "It was destroyed already: ask isEnabled first.");

    EntityException AddedTwice(int index) =>
        new(
            $"Cannot add component '{context.ComponentNames[index]}' to {this}!",
            "It carries one already: ask for it first, or replace it."
        );

    EntityException Missing(int index, string verb) =>
        new(
            $"Cannot {verb} component '{context.ComponentNames[index]}' of {this}!",
            "It carries none: ask for it first."
        );

    EntityException Destroyed(int index, string verb) =>
        new(
            $"Cannot {verb} component '{context.ComponentNames[index]}': {this} was destroyed!",
            "Whoever keeps an entity asks isEnabled before changing it."
        );

    public override string ToString()
    {
        var names = Carried().ConvertAll(index => context.ComponentNames[index]);
        return $"{context.Name}_{creationIndex}({string.Join(", ", names)})";
    }
}
