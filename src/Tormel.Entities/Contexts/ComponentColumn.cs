using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>
/// One component of a context: which entity carries which record, and the stack of spare records. Records have numbers
/// and never move, so that adding, replacing and removing write a few numbers and no reference. All columns of a context
/// lie side by side in one array, since following references is what takes the time here: always use them by reference.
/// </summary>
struct ComponentColumn(Type type)
{
    /// <summary>An entity carried the component and may do so again, but doesn't now.</summary>
    public const int Gone = -1;

    /// <summary>Without this shell every write would check the array's type.</summary>
    struct Shell
    {
        public IComponent Record;
    }

    /// <summary>By entity place the number of the record that it carries; 0 = it never had one.</summary>
    int[] numbers = [];
    Shell[] records = [];
    int[] spare = [];
    int spareCount;
    int recordCount = 1;

    /// <summary>A component without fields: all entities carry the same record, number 1. Known from the first use on.</summary>
    bool isFlag;

    /// <summary>The groups that name this component.</summary>
    public Group[] Groups { get; private set; } = [];

    public bool HasGroups { get; private set; }

    /// <summary>The indices that could refuse a change of this component.</summary>
    public IKeyGuard[] Guards { get; private set; } = [];

    /// <summary>The group of all entities that carry it, if anybody has asked for it.</summary>
    public Group? Members { get; private set; }

    /// <summary>More than <see cref="Members"/> depends on who carries it.</summary>
    public bool IsWatched { get; private set; }

    /// <summary>All there is to do after a replacement is to tell this collector, if there is one.</summary>
    public Collector? Collector { get; private set; }

    /// <summary>After a replacement there is more to do than to tell <see cref="Collector"/>.</summary>
    public bool NeedsCare { get; private set; }

    public void Add(Group group)
    {
        Groups = [.. Groups, group];
        Refresh();
    }

    public void Add(IKeyGuard guard)
    {
        Guards = [.. Guards, guard];
        Refresh();
    }

    /// <summary>Works out anew who hears of changes, so that most changes needn't ask.</summary>
    public void Refresh()
    {
        HasGroups = Groups.Length > 0;
        Members = Array.Find(Groups, group => group.IsSingle);
        IsWatched =
            Guards.Length > 0 || Array.Exists(Groups, group => !group.IsSingle || group.IsHeard);
        var heard = Array.FindAll(Groups, group => group.IsHeard);
        Collector = heard is [{ IsSingle: true }] ? heard[0].OnlyCollector : null;
        NeedsCare = Guards.Length > 0 || heard.Length > 0 && Collector is null;
    }

    public readonly bool IsOn(int place)
    {
        var all = numbers;
        return (uint)place < (uint)all.Length && all[place] > 0;
    }

    /// <summary>What the entity at this place carries, or null.</summary>
    public readonly IComponent? this[int place]
    {
        get
        {
            var all = numbers;
            return (uint)place < (uint)all.Length && all[place] > 0 ? Record(all[place]) : null;
        }
    }

    /// <param name="number">One that this column gave out.</param>
    public readonly IComponent Record(int number) => At(records, number).Record;

    /// <summary>The number that stands for the entity.</summary>
    public ref int NumberAt(int place)
    {
        var all = numbers;
        if ((uint)place >= (uint)all.Length)
            all = MakeRoomFor(place);
        return ref At(all, place);
    }

    /// <summary>An item of an array whose index was checked before, or can't be wrong.</summary>
    static ref T At<T>(T[] array, int index) =>
        ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(array), (nint)(uint)index);

    int[] MakeRoomFor(int place)
    {
        Array.Resize(
            ref numbers,
            Math.Max(16, (int)BitOperations.RoundUpToPowerOf2((uint)place + 1))
        );
        if (recordCount == 1)
        {
            isFlag = type.GetFields().Length == 0;
            MakeSpare();
        }
        return numbers;
    }

    /// <summary>Gives the spare record to an entity that carries none.</summary>
    public IComponent Fill(ref int number)
    {
        var taken = TakeSpare();
        number = taken;
        return Record(taken);
    }

    /// <summary>Takes the record from an entity that carries one.</summary>
    /// <returns>Its number, to be given back once nobody reads it any more.</returns>
    public readonly int Take(int place) => Change(place, Gone);

    /// <summary>Takes the record, if there is one, and forgets that the entity ever had the component.</summary>
    /// <returns>The number that stood for the entity.</returns>
    public readonly int Forget(int place) => Change(place, 0);

    readonly int Change(int place, int next)
    {
        ref var number = ref At(numbers, place);
        var old = number;
        number = next;
        return old;
    }

    /// <summary>Gives the spare record to an entity that carries another, which becomes the spare one.</summary>
    /// <returns>Null when the entity carries none.</returns>
    public IComponent? Swap(int place)
    {
        var all = numbers;
        if ((uint)place >= (uint)all.Length)
            return null;
        ref var number = ref all[place];
        var old = number;
        if (old <= 0)
            return null;
        if (spareCount == 0)
            MakeSpare();
        ref var next = ref At(spare, spareCount - 1);
        var taken = next;
        number = taken;
        next = old;
        return Record(taken);
    }

    /// <summary>Takes the spare record away, so that it keeps its values until it is given back.</summary>
    public int TakeSpare()
    {
        if (spareCount == 0)
            MakeSpare();
        return At(spare, --spareCount);
    }

    /// <summary>The stack has room for all records from the beginning, so that giving them back is quick.</summary>
    void MakeSpare()
    {
        if (recordCount >= records.Length)
        {
            Array.Resize(ref records, Math.Max(4, recordCount * 2));
            Array.Resize(ref spare, records.Length);
        }
        records[recordCount].Record = (IComponent)Activator.CreateInstance(type)!;
        GiveBack(recordCount++);
    }

    /// <summary>Makes a record the next spare one. That of a flag is never spare.</summary>
    public void GiveBack(int number)
    {
        if (!isFlag)
            At(spare, spareCount++) = number;
    }
}
