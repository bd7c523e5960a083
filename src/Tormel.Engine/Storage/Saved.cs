namespace Tormel.Engine.Storage;

/// <summary>
/// One remembered value: type, key and default stand on one line of a feature's saves. Numbers, texts, flags, enums
/// and dates are stored plainly, anything else as JSON.
/// </summary>
public sealed class Saved<T>
{
    readonly T fallback;

    public string Key { get; }

    /// <summary>Raised with the new value; the listeners go with the running game.</summary>
    public event Action<T>? Changed;

    public Saved(string key, T fallback)
    {
        Key = key;
        this.fallback = fallback;
        Statics.OnReset(() => Changed = null);
    }

    public bool Exists => Host.Current.Store.Has(Key);

    public T Value
    {
        get => SavedFormat<T>.Read(Host.Current.Store, Key, fallback);
        set
        {
            SavedFormat<T>.Write(Host.Current.Store, Key, value);
            Changed?.Invoke(value);
        }
    }

    public void Delete()
    {
        Host.Current.Store.Delete(Key);
        Changed?.Invoke(fallback);
    }
}
