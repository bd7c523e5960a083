namespace Tormel.Entities;

/// <summary>
/// All records of one component of a context: by entity place those in use, in a stack the spare ones.
/// A record stays where it was when its component is taken off, since only the entity's presence bits count:
/// writing references is the dearest thing here.
/// </summary>
sealed class ComponentColumn(Type type)
{
    /// <summary>Without this shell every write would check the array's type.</summary>
    struct Cell
    {
        public IComponent Record;
    }

    Cell[] used = [];
    Cell[] spare = [];
    int spareCount;
    IComponent? flag;

    /// <summary>The groups that name this component.</summary>
    public Group[] Groups = [];

    /// <summary>The indices that could refuse a change of this component.</summary>
    public IKeyGuard[] Guards = [];

    /// <summary>A flag carries no data, so one record serves all entities.</summary>
    public IComponent Flag => flag ??= (IComponent)Activator.CreateInstance(type)!;

    public int SpareCount => spareCount;

    public IComponent this[int place] => used[place].Record;

    public void Put(int place, IComponent record)
    {
        if (place >= used.Length)
            Array.Resize(
                ref used,
                Math.Max(16, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)place + 1))
            );
        ref var cell = ref used[place];
        if (cell.Record != record)
            cell.Record = record;
    }

    public IComponent? TakeSpare() => spareCount == 0 ? null : spare[--spareCount].Record;

    public void GiveBack(IComponent record)
    {
        if (record == flag)
            return;
        if (spareCount == spare.Length)
            Array.Resize(ref spare, Math.Max(4, spareCount * 2));
        ref var cell = ref spare[spareCount++];
        if (cell.Record != record)
            cell.Record = record;
    }
}
