/*
 * Keeps boxed values by key and leaves the saving to subclasses. A setter first compares with what
 * is stored; only a real change reaches Set, which stores it, updates IsDirty and then calls
 * OnChanged. Delete takes the same last two steps with null.
 */
namespace Tormel.Engine.Storage;

/// <summary>Values by key in memory. A value of another kind than asked for reads as absent.</summary>
public abstract class StoredValues : IStore
{
    protected Dictionary<string, object> Values { get; init; } = new(StringComparer.Ordinal);

    public bool IsDirty { get; protected set; }

    public IEnumerable<string> Keys => Values.Keys;

    public bool Has(string key) => Values.ContainsKey(key);

    public int GetInt(string key, int fallback = 0) =>
        Values.GetValueOrDefault(key) is int value ? value : fallback;

    /// <summary>
    /// A stored int 3 reads as 3f, but GetInt gives its fallback for a stored 3f.
    /// </summary>
    public float GetFloat(string key, float fallback = 0) =>
        Values.GetValueOrDefault(key) switch
        {
            float value => value,
            int value => value,
            _ => fallback,
        };

    public string GetString(string key, string fallback = "") =>
        Values.GetValueOrDefault(key) switch
        {
            string text => text,
            LateText late => late.Value,
            _ => fallback,
        };

    public void SetInt(string key, int value, bool setDirty = true)
    {
        if (Values.GetValueOrDefault(key) is not int old || old != value)
            Set(key, value, setDirty);
    }

    /// <summary>A value that is no number would spread from here, so it only removes the old one.</summary>
    public void SetFloat(string key, float value, bool setDirty = true)
    {
        // The kind counts too: 3f replaces a stored int 3, and GetInt no longer finds it.
        if (!float.IsFinite(value))
            Delete(key);
        else if (Values.GetValueOrDefault(key) is not float old || old != value)
            Set(key, value, setDirty);
    }

    public void SetString(string key, string value, bool setDirty = true)
    {
        // A LateText is null under this cast, so plain text replaces it without its text being
        // asked for.
        if (Values.GetValueOrDefault(key) as string != value)
            Set(key, value, setDirty);
    }

    /// <summary>
    /// Nothing is compared here, so each call counts as a change.
    /// </summary>
    public void SetLater(string key, Func<string> text) =>
        Set(key, new LateText(text), setDirty: true);

    public void Delete(string key)
    {
        if (!Values.Remove(key))
            return;
        IsDirty = true;
        OnChanged(key, null);
    }

    public void DeleteAll()
    {
        // Delete shrinks Values, so the loop walks a copy of the keys.
        foreach (var key in Values.Keys.ToArray())
            Delete(key);
    }

    public abstract void Save();

    public virtual bool Flush() => true;

    public virtual StoreTrouble TakeTrouble() => StoreTrouble.None;

    /// <summary>Called for each change; null when the key is gone.</summary>
    protected virtual void OnChanged(string key, object? value) { }

    void Set(string key, object value, bool setDirty)
    {
        Values[key] = value;
        // With setDirty false an earlier true stays, and OnChanged still hears of the change.
        IsDirty |= setDirty;
        OnChanged(key, value);
    }
}
