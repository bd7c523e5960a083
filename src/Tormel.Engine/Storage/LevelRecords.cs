namespace Tormel.Engine.Storage;

interface ILevelRecord
{
    void Delete(int level);
}

/// <summary>All kinds of records that features keep of a level.</summary>
public static class LevelRecords
{
    static readonly Dictionary<string, ILevelRecord> kinds = [];

    internal static void Add(string key, ILevelRecord kind) => kinds[key] = kind;

    /// <summary>The level was won, lost or begun anew.</summary>
    public static void Forget(int level)
    {
        foreach (var kind in kinds.Values)
            kind.Delete(level);
    }
}
