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
    /// <summary>All entities with a component without fields carry this record. Others never do: it stands for none.</summary>
    public const int Flag = 1;

    /// <summary>Without this shell every write would check the array's type.</summary>
    struct Shell
    {
        public IComponent Record;
    }

    /// <summary>
    /// By entity place the number of the record that it carries, or below 0 of the one that waits for the entity to
    /// carry the component again; 0 = it has nothing to do with the component. There is one for every place, so nobody
    /// has to check: a column that was never used shares the zeros of all such columns.
    /// </summary>
    int[] numbers = [];
    Shell[] records = [];

    /// <summary>The record that is used next; 0 = there is none. Below it lie the others, with a 0 at the bottom.</summary>
    int spare;
    int[] moreSpare = [];
    int moreSpareCount;
    int recordCount = 1;

    /// <summary>Known from the first use on.</summary>
    bool isFlag;

    /// <summary>Its records would keep large things alive, such as views, if they waited for their entities.</summary>
    public bool HoldsThings { get; private set; }

    /// <summary>The groups that name this component.</summary>
    public Group[] Groups { get; private set; } = [];

    public bool HasGroups { get; private set; }

    /// <summary>The indices that could refuse a change of this component.</summary>
    public IKeyGuard[] Guards { get; private set; } = [];

    public bool HasGuards { get; private set; }

    /// <summary>The group of all entities that carry it, if anybody has asked for it.</summary>
    public Group? Members { get; private set; }

    /// <summary>More than <see cref="Members"/> depends on who carries it.</summary>
    public bool IsWatched { get; private set; }

    /// <summary>All that may have collected an entity because of this component.</summary>
    public Collector[] Collectors { get; private set; } = [];

    /// <summary>All there is to do after a replacement is to tell this collector, if there is one.</summary>
    public Collector? Collector { get; private set; }

    /// <summary>After a replacement there is more to do than to tell one collector.</summary>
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
        HasGuards = Guards.Length > 0;
        Members = Array.Find(Groups, group => group.IsSingle);
        IsWatched =
            Guards.Length > 0 || Array.Exists(Groups, group => !group.IsSingle || group.IsHeard);
        var heard = Array.FindAll(Groups, group => group.IsHeard);
        Collectors = [.. heard.SelectMany(group => group.Collectors).Distinct()];
        Collector =
            Guards.Length == 0 && heard is [{ IsSingle: true }] ? heard[0].OnlyCollector : null;
        NeedsCare = Guards.Length > 0 || heard.Length > 0 && Collector is null;
    }

    readonly bool IsUsed => recordCount > 1;

    /// <summary>Makes room for more entities.</summary>
    /// <param name="zeros">As many as there are places now.</param>
    public void Grow(int[] zeros)
    {
        if (IsUsed)
            Array.Resize(ref numbers, zeros.Length);
        else
            numbers = zeros;
    }

    public readonly bool IsOn(int place) => NumberOf(place) > 0;

    /// <summary>The number that stands for the entity. Only where the component is on it may be written.</summary>
    public readonly ref int NumberOf(int place) => ref At(numbers, place);

    /// <summary>What the entity at this place carries, or null.</summary>
    public readonly IComponent? this[int place]
    {
        get
        {
            var number = NumberOf(place);
            return number > 0 ? Record(number) : null;
        }
    }

    /// <param name="number">One that this column gave out.</param>
    public readonly IComponent Record(int number) => At(records, number).Record;

    /// <summary>The number that stands for the entity, to be written in any case.</summary>
    public ref int NumberAt(int place)
    {
        if (!IsUsed)
            Begin();
        return ref At(numbers, place);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Begin()
    {
        numbers = new int[numbers.Length];
        records = new Shell[4];
        moreSpare = new int[4];
        recordCount = Flag + 1;
        var fields = type.GetFields();
        isFlag = fields.Length == 0;
        HoldsThings = Array.Exists(fields, field =>
            field.FieldType is { IsValueType: false } of && of != typeof(string)
        );
        if (isFlag)
            records[Flag].Record = NewRecord();
    }

    /// <summary>An item of an array whose index was checked before, or can't be wrong.</summary>
    static ref T At<T>(T[] array, int index) =>
        ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(array), (nint)(uint)index);

    /// <summary>Has nothing to do any more with an entity that doesn't carry the component.</summary>
    public void Forget(ref int number)
    {
        if (number < -Flag)
            GiveBack(-number);
        number = 0;
    }

    /// <summary>Gives the spare record to an entity that carries another, which becomes the spare one.</summary>
    public IComponent Swap(ref int number)
    {
        var taken = spare;
        if (taken == 0)
            taken = MakeSpare();
        spare = number;
        number = taken;
        return Record(taken);
    }

    /// <summary>Takes the spare record away, so that it keeps its values until it is given back.</summary>
    public int TakeSpare()
    {
        var taken = spare;
        if (taken == 0)
            return MakeRecord();
        spare = At(moreSpare, --moreSpareCount);
        return taken;
    }

    /// <summary>A record that nobody carries and that isn't a spare one yet.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    int MakeRecord()
    {
        if (recordCount >= records.Length)
        {
            Array.Resize(ref records, recordCount * 2);
            Array.Resize(ref moreSpare, records.Length);
        }
        records[recordCount].Record = NewRecord();
        return recordCount++;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    int MakeSpare()
    {
        GiveBack(MakeRecord());
        return spare;
    }

    readonly IComponent NewRecord() => (IComponent)Activator.CreateInstance(type)!;

    /// <summary>Makes a record the next spare one. That of a flag is never spare.</summary>
    public void GiveBack(int number)
    {
        if (isFlag)
            return;
        At(moreSpare, moreSpareCount++) = spare;
        spare = number;
    }
}
