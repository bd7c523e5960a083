namespace Tormel.Engine.Storage;

/// <summary>A remembered value for each name: <c>Selected["Trails"] = id</c>.</summary>
public sealed class PerName<T>(string keyPrefix, T fallback = default!)
{
    /// <summary>There are few names, and some are asked for all the time.</summary>
    readonly Dictionary<string, string> keys = [];

    public T this[string name]
    {
        get => SavedFormat<T>.Read(Host.Current.Store, Key(name), fallback);
        set => SavedFormat<T>.Write(Host.Current.Store, Key(name), value);
    }

    public bool Has(string name) => Host.Current.Store.Has(Key(name));

    public string Key(string name)
    {
        if (!keys.TryGetValue(name, out var key))
            keys[name] = key = keyPrefix + name;
        return key;
    }
}
