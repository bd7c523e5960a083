namespace Tormel.Engine.Storage;

interface ILevelRecord
{
    void Delete(int level);
}

/// <summary>All kinds of records that features keep of a level.</summary>
public static class LevelRecords
{
    static readonly List<ILevelRecord> kinds = [];

    internal static void Add(ILevelRecord kind) => kinds.Add(kind);

    /// <summary>The level was won, lost or begun anew.</summary>
    public static void Forget(int level)
    {
        foreach (var kind in kinds)
            kind.Delete(level);
    }
}
