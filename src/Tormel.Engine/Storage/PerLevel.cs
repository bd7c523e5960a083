namespace Tormel.Engine.Storage;

/// <summary>A remembered value for each level: <c>MovesUsed[level]++</c>.</summary>
public sealed class PerLevel<T>(string keyPrefix, T fallback = default!)
{
    public string KeyPrefix => keyPrefix;

    public T this[int level]
    {
        get => SavedFormat<T>.Read(Host.Current.Store, Key(level), fallback);
        set => SavedFormat<T>.Write(Host.Current.Store, Key(level), value);
    }

    public bool Has(int level) => Host.Current.Store.Has(Key(level));

    public void Delete(int level) => Host.Current.Store.Delete(Key(level));

    public string Key(int level) => FormattableString.Invariant($"{keyPrefix}{level}");
}
