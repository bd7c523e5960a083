namespace Tormel.Game.Base.Tuning;

/// <summary>
/// Finds each tuning record by its interface or its class, loads it when it is first asked for, and lets features
/// put another in its place.
/// </summary>
public sealed partial class ConfigCatalog : Singleton<ConfigCatalog>
{
    readonly Dictionary<string, SearchableDataAsset?> interfaceMap = new(StringComparer.Ordinal);
    readonly Dictionary<string, SearchableDataAsset?> classMap = new(StringComparer.Ordinal);
    bool remoteConfigFetched;

    /// <summary>A record has read its remote values.</summary>
    public event Action<IRemoteConfig>? RemoteConfigUpdated;

    /// <summary>Another record took the place of one; nothing when it was only taken out.</summary>
    public event Action<SearchableDataAsset?>? ConfigUpdated;

    /// <summary>A record was loaded.</summary>
    public event Action<SearchableDataAsset>? ConfigAdded;

    /// <summary>The record of an interface or a class.</summary>
    /// <exception cref="ContentException">Its file is missing or holds a mistake.</exception>
    public static T Get<T>()
        where T : class => Instance.Find<T>();

    /// <summary>Loads every record that nobody has asked for yet, several at a time.</summary>
    /// <exception cref="ContentException">The first file that is missing or holds a mistake.</exception>
    public void LoadAll()
    {
        var missing = References.Where(r => !classMap.ContainsKey(r.Class)).ToArray();
        var loaded = new SearchableDataAsset[missing.Length];
        var mistakes = new ContentException?[missing.Length];
        Parallel.For(0, missing.Length, i =>
        {
            try
            {
                loaded[i] = Load(missing[i]);
            }
            catch (ContentException mistake)
            {
                mistakes[i] = mistake;
            }
        });
        if (Array.Find(mistakes, static mistake => mistake != null) is { } first)
            throw first;
        foreach (var (record, reference) in loaded.Zip(missing))
            Add(record, reference);
    }

    public bool Contains<T>() => Map<T>().ContainsKey(NameOf<T>()) || Reference(typeof(T)) != null;

    public bool TryGet<T>(out T? record)
        where T : class
    {
        record = Contains<T>() ? Get<T>() : null;
        return record != null;
    }

    /// <summary>Reads a record anew: from its own file or, for a variant, from another one of the same form.</summary>
    public static SearchableDataAsset Load<T>(string? file = null) =>
        Load(Reference(typeof(T)) ?? throw NoRecord(typeof(T)), file);

    /// <summary>Puts a record in the place of another, under its interface and its class.</summary>
    public void OverrideConfig<T>(SearchableDataAsset? record)
    {
        var reference = Reference(typeof(T)) ?? throw NoRecord(typeof(T));
        Store(record, reference);
        ConfigUpdated?.Invoke(record);
    }

    /// <summary>Forgets a record; the next one who asks gets it fresh from its file.</summary>
    public void RemoveConfig<T>() => RemoveConfig(typeof(T));

    public void RemoveConfig(SearchableDataAsset record) => RemoveConfig(record.GetType());

    public void RemoveConfig(Type type)
    {
        if (Reference(type) is not { } reference)
            return;
        interfaceMap.Remove(reference.Interface);
        classMap.Remove(reference.Class);
    }

    /// <summary>Remote values are there: every record reads them, those loaded later as soon as they come.</summary>
    public void UpdateRemoteConfigs()
    {
        remoteConfigFetched = true;
        foreach (var record in classMap.Values.OfType<IRemoteConfig>().ToArray())
            UpdateRemoteConfig(record);
    }

    /// <summary>The first loaded record whose class name contains a text.</summary>
    public SearchableDataAsset? GetConfigByClassName(string text) =>
        classMap.FirstOrDefault(entry => entry.Key.Contains(text, StringComparison.Ordinal)).Value;

    T Find<T>()
        where T : class
    {
        var map = Map<T>();
        if (map.GetValueOrDefault(NameOf<T>()) is T record)
            return record;
        var reference = Reference(typeof(T)) ?? throw NoRecord(typeof(T));
        var loaded = Load(reference);
        Add(loaded, reference);
        return (T)(object)loaded;
    }

    void Add(SearchableDataAsset loaded, ConfigReference reference)
    {
        Store(loaded, reference);
        ConfigAdded?.Invoke(loaded);
    }

    public static SearchableDataAsset Load(ConfigReference reference, string? file = null) =>
        TuningFile.Read(file ?? reference.File, values => Create(reference.Module, values));

    void Store(SearchableDataAsset? record, ConfigReference reference)
    {
        if (record is IRemoteConfig remote)
            UpdateRemoteConfig(remote);
        classMap[reference.Class] = record;
        interfaceMap[reference.Interface] = record;
    }

    void UpdateRemoteConfig(IRemoteConfig record)
    {
        if (!remoteConfigFetched)
            return;
        record.Update();
        RemoteConfigUpdated?.Invoke(record);
    }

    static ConfigReference? Reference(Type type)
    {
        foreach (var reference in References)
            if ((type.IsInterface ? reference.Interface : reference.Class) == type.FullName)
                return reference;
        return null;
    }

    Dictionary<string, SearchableDataAsset?> Map<T>() =>
        typeof(T).IsInterface ? interfaceMap : classMap;

    static string NameOf<T>() => typeof(T).FullName!;

    static InvalidOperationException NoRecord(Type type) =>
        new($"{type.FullName} is no tuning record");
}
