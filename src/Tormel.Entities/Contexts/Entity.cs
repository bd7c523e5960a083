using System.Numerics;
using System.Text;

namespace Tormel.Entities;

/// <summary>
/// A thing of the game: an identity that carries components. The accessors of its components are generated.
/// It is destroyed once, but its object is used again only when nobody retains it any more.
/// </summary>
public abstract partial class Entity
{
    Context context = null!;
    ComponentColumn[] columns = null!;
    ulong[] present = null!;
    List<object>? owners;
    int holds;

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
        present = new ulong[(columns.Length + 63) / 64];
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
            throw new EntityException(
                $"Cannot destroy {this}!",
                "It was destroyed already: ask isEnabled first."
            );
        isEnabled = false;
        context.Forget();
        for (var word = 0; word < present.Length; word++)
            while (present[word] != 0)
                Detach(word * 64 + BitOperations.TrailingZeroCount(present[word]));
        LetGo();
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

    internal bool IsEmpty => !present.AsSpan().ContainsAnyExcept(0UL);

    /// <summary>Like <see cref="Retain"/> for collectors, which know themselves what they hold.</summary>
    internal void Hold() => holds++;

    internal void LetGo()
    {
        if (--holds == 0)
            context.TakeBack(this);
    }

    public bool HasComponent(int index) => (present[index >> 6] & (1UL << index)) != 0;

    public IComponent GetComponent(int index)
    {
        if (!HasComponent(index))
            throw Missing(index, "get");
        return context.IsFlag(index) ? columns[index].Flag : columns[index][Place];
    }

    /// <summary>The record of a component with data.</summary>
    protected IComponent ReadComponent(int index)
    {
        if (!HasComponent(index))
            throw Missing(index, "get");
        return columns[index][Place];
    }

    /// <summary>A record used before, to be filled and attached; null when there is none.</summary>
    protected IComponent? SpareComponent(int index) => columns[index].TakeSpare();

    /// <summary>The listeners that it has for an event, and one more.</summary>
    protected List<TListener> ListenersWith<TListener>(int index, TListener listener)
        where TListener : IListener
    {
        var listeners = HasComponent(index)
            ? ((ListenerComponent<TListener>)ReadComponent(index)).value
            : [];
        listeners.Add(listener);
        return listeners;
    }

    protected void AddComponent(int index, IComponent record)
    {
        var column = columns[index];
        if (HasComponent(index) || !isEnabled)
        {
            column.GiveBack(record);
            throw isEnabled ? AddedTwice(index) : Destroyed(index, "add");
        }
        if (column.Guards.Length != 0)
            AskGuards(column, index, record, present: true);
        column.Put(Place, record);
        Attach(column, index, record);
    }

    protected void ReplaceComponent(int index, IComponent record)
    {
        if (!HasComponent(index))
        {
            AddComponent(index, record);
            return;
        }
        var column = columns[index];
        if (column.Guards.Length != 0)
            AskGuards(column, index, record, present: true);
        var previous = column[Place];
        column.Put(Place, record);
        foreach (var group in column.Groups)
            group.Replaced(this, index, previous, record);
        if (previous != record)
            column.GiveBack(previous);
    }

    protected void RemoveComponent(int index)
    {
        if (!HasComponent(index))
            throw isEnabled ? Missing(index, "remove") : Destroyed(index, "remove");
        var column = columns[index];
        if (column.Guards.Length != 0)
            AskGuards(column, index, RecordOf(column, index), present: false);
        Detach(index);
    }

    internal void TakeOff(int index) => RemoveComponent(index);

    /// <summary>Writing the value it has already changes nothing and tells nobody.</summary>
    protected internal void SetFlag(int index, bool value)
    {
        if (HasComponent(index) == value)
            return;
        if (!isEnabled)
            throw Destroyed(index, "add");
        var column = columns[index];
        if (column.Guards.Length != 0)
            AskGuards(column, index, column.Flag, value);
        if (value)
            Attach(column, index, column.Flag);
        else
            Detach(index);
    }

    void Attach(ComponentColumn column, int index, IComponent record)
    {
        present[index >> 6] |= 1UL << index;
        if (column.Groups.Length != 0)
            Group.Changed(column.Groups, this, index, record);
    }

    void Detach(int index)
    {
        var column = columns[index];
        var record = RecordOf(column, index);
        present[index >> 6] &= ~(1UL << index);
        if (column.Groups.Length != 0)
            Group.Changed(column.Groups, this, index, record);
        column.GiveBack(record);
    }

    IComponent RecordOf(ComponentColumn column, int index) =>
        context.IsFlag(index) ? column.Flag : column[Place];

    void AskGuards(ComponentColumn column, int index, IComponent record, bool present)
    {
        try
        {
            foreach (var guard in column.Guards)
                guard.Check(this, index, record, present);
        }
        catch
        {
            if (present)
                column.GiveBack(record);
            throw;
        }
    }

    /// <summary>Runs a question as if the entity carried the component, or didn't.</summary>
    internal bool Matches(Matcher matcher, int index, bool present)
    {
        var word = this.present[index >> 6];
        var bit = 1UL << index;
        this.present[index >> 6] = present ? word | bit : word & ~bit;
        var matches = matcher.Matches(this);
        this.present[index >> 6] = word;
        return matches;
    }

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
        var text = new StringBuilder(context?.Name).Append('_').Append(creationIndex).Append('(');
        var first = true;
        for (var index = 0; index < columns?.Length; index++)
        {
            if (!HasComponent(index))
                continue;
            text.Append(first ? "" : ", ").Append(context!.ComponentNames[index]);
            first = false;
        }
        return text.Append(')').ToString();
    }
}
