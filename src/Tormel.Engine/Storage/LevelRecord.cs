using System.Diagnostics.CodeAnalysis;

namespace Tormel.Engine.Storage;

/// <summary>
/// What a feature remembers of a level that was left half-way. It is gone once the level is won, lost or begun anew.
/// </summary>
public sealed class LevelRecord<T> : ILevelRecord
{
    readonly string keyPrefix;

    public LevelRecord(string keyPrefix)
    {
        this.keyPrefix = keyPrefix;
        LevelRecords.Add(keyPrefix, this);
    }

    public bool Read(int level, [NotNullWhen(true)] out T? record) =>
        SafeJson.Read(Key(level), out record);

    public void Write(int level, T record) => SafeJson.Write(Key(level), record);

    public void Delete(int level) => Host.Current.Store.Delete(Key(level));

    string Key(int level) => FormattableString.Invariant($"{keyPrefix}{level}");
}
