namespace Tormel.Engine.Storage;

/// <summary>
/// One remembered value: type, key and default stand on one line of a feature's saves. Numbers, texts, flags, enums
/// and dates are stored plainly, anything else as JSON.
/// </summary>
public sealed class Saved<T>(string key, T fallback)
{
    public string Key => key;

    public bool Exists => Host.Current.Store.Has(key);

    public T Value
    {
        get => SavedFormat<T>.Read(Host.Current.Store, key, fallback);
        set => SavedFormat<T>.Write(Host.Current.Store, key, value);
    }

    public void Delete() => Host.Current.Store.Delete(key);
}
