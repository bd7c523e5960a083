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

    /// <summary>A component without fields: all entities carry the same record, number 1.</summary>
    public readonly bool IsFlag = type.GetFields().Length == 0;

    /// <summary>The groups that name this component.</summary>
    public Group[] Groups = [];

    /// <summary>The indices that could refuse a change of this component.</summary>
    public IKeyGuard[] Guards { get; private set; } = [];

    /// <summary>Those who hear of a replacement, unless <see cref="NeedsCare"/> says that there is more to do.</summary>
    public Collector[] Collectors { get; private set; } = [];

    /// <summary>Somebody looks at the records of a replacement, or has to be asked first.</summary>
    public bool NeedsCare { get; private set; }

    public void Add(IKeyGuard guard)
    {
        Guards = [.. Guards, guard];
        Refresh();
    }

    /// <summary>Works out anew who hears of a replacement.</summary>
    public void Refresh()
    {
        var collectors = Array.ConvertAll(Groups, group => group.CollectorsOfReplacement);
        NeedsCare = Guards.Length > 0 || Array.IndexOf(collectors, null) >= 0;
        Collectors = NeedsCare ? [] : [.. collectors.SelectMany(some => some!)];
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
    public readonly IComponent Record(int number) =>
        Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(records), number).Record;

    /// <summary>The number that stands for the entity.</summary>
    public ref int NumberAt(int place)
    {
        if (place >= numbers.Length)
            MakeRoomFor(place);
        return ref numbers[place];
    }

    void MakeRoomFor(int place)
    {
        Array.Resize(
            ref numbers,
            Math.Max(16, (int)BitOperations.RoundUpToPowerOf2((uint)place + 1))
        );
        if (records.Length > 0)
            return;
        records = new Shell[4];
        spare = new int[4];
        MakeSpare();
    }

    /// <summary>Gives the spare record to an entity that carries none.</summary>
    public IComponent Fill(ref int number)
    {
        number = spare[--spareCount];
        if (spareCount == 0)
            MakeSpare();
        return records[number].Record;
    }

    /// <summary>Gives the spare record to an entity that carries another, which becomes the spare one.</summary>
    /// <returns>Null when the entity carries none.</returns>
    public readonly IComponent? Swap(int place)
    {
        var all = numbers;
        if ((uint)place >= (uint)all.Length)
            return null;
        ref var number = ref all[place];
        var old = number;
        if (old <= 0)
            return null;
        ref var next = ref Unsafe.Add(
            ref MemoryMarshal.GetArrayDataReference(spare),
            spareCount - 1
        );
        var taken = next;
        number = taken;
        next = old;
        return Record(taken);
    }

    /// <summary>Takes the spare record away, so that it keeps its values until it is given back.</summary>
    public int TakeSpare()
    {
        var number = spare[--spareCount];
        if (spareCount == 0)
            MakeSpare();
        return number;
    }

    /// <summary>There is always a spare record, so that most changes needn't ask.</summary>
    void MakeSpare()
    {
        if (recordCount == records.Length)
            Array.Resize(ref records, recordCount * 2);
        records[recordCount].Record = (IComponent)Activator.CreateInstance(type)!;
        GiveBack(recordCount++);
    }

    public void GiveBack(int number)
    {
        if (spareCount == spare.Length)
            MakeRoomForSpare();
        spare[spareCount++] = number;
    }

    void MakeRoomForSpare() => Array.Resize(ref spare, spareCount * 2);
}
