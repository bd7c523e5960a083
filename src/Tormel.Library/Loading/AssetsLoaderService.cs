using Tormel.Engine.Assets;

namespace Tormel.Library.Loading;

public static class AssetCategory
{
    public const string Default = "Default";
    public const string LevelContent = "LevelContent";
}

/// <summary>
/// Loads things by reference and remembers which, so that they can be let go one by one, a category at a time or all at
/// once. Things are made when they are asked for, so nothing here takes longer than the call.
/// </summary>
public static class AssetsLoaderService
{
    // A reference counts by itself: another one of the same name is another load.
    static readonly Dictionary<AssetReference, AssetHandle> handles = new(
        ReferenceEqualityComparer.Instance
    );

    static readonly OrderedDictionary<string, List<AssetReference>> loadedAssets = [];

    static AssetsLoaderService() =>
        Statics.OnReset(() =>
        {
            handles.Clear();
            loadedAssets.Clear();
            OnAssetLoaded = OnAssetUnloaded = null;
        });

    public static Action<AssetReference>? OnAssetLoaded { get; set; }

    public static Action<AssetReference>? OnAssetUnloaded { get; set; }

    public static T LoadAsset<T>(AssetReference reference, string category = AssetCategory.Default)
        where T : class
    {
        if (handles.ContainsKey(reference))
            return Engine.Assets.Assets.Load<T>(reference.Name);
        var asset = Engine.Assets.Assets.LoadAssetReference<T>(reference, out var handle);
        handles[reference] = handle;
        if (!loadedAssets.TryGetValue(category, out var references))
            loadedAssets.Add(category, references = []);
        references.Add(reference);
        OnAssetLoaded?.Invoke(reference);
        return asset;
    }

    public static Node LoadSceneObject(
        AssetReference reference,
        string category = AssetCategory.Default
    ) => LoadAsset<Node>(reference, category);

    /// <summary>A new one of its kind.</summary>
    public static T InstantiateAsset<T>(AssetReference reference)
        where T : Node => Engine.Assets.Assets.Instantiate<T>(reference.Name);

    /// <summary>The fallback when the reference names nothing.</summary>
    public static T? TryLoadAsset<T>(
        AssetReference reference,
        T? fallback = null,
        string category = AssetCategory.Default
    )
        where T : class => IsValid(reference) ? LoadAsset<T>(reference, category) : fallback;

    /// <summary>Tells the log, and gives nothing, when the reference names nothing.</summary>
    public static Task<T?> LoadAssetAsync<T>(
        AssetReference reference,
        Action<T?>? onComplete = null,
        string category = AssetCategory.Default
    )
        where T : class
    {
        if (!IsValid(reference))
            Log.Error($"Invalid addressed reference: {reference}");
        return TryLoadAssetAsync(reference, onComplete, category: category);
    }

    public static Task<T?> TryLoadAssetAsync<T>(
        AssetReference reference,
        Action<T?>? onComplete = null,
        T? fallback = null,
        string category = AssetCategory.Default
    )
        where T : class
    {
        var asset = TryLoadAsset(reference, fallback, category);
        onComplete?.Invoke(asset);
        return Task.FromResult(asset);
    }

    /// <summary>Tells the callback; the task has the thing too if it was asked to wait for it.</summary>
    public static Task<T?> LoadAsset<T>(
        AssetReference reference,
        Action<T?> callback,
        bool async,
        string category = AssetCategory.Default
    )
        where T : class
    {
        if (async)
            return LoadAssetAsync(reference, callback, category);
        callback(LoadAsset<T>(reference, category));
        return Task.FromResult<T?>(null);
    }

    public static void ReleaseAsset(AssetReference reference)
    {
        LetGo(reference);
        foreach (var references in loadedAssets.Values)
            if (
                references.FindIndex(loaded => ReferenceEquals(loaded, reference))
                is >= 0
                    and var at
            )
            {
                references.RemoveAt(at);
                break;
            }
    }

    public static void ReleaseAssetsCategory(string category)
    {
        if (!loadedAssets.TryGetValue(category, out var references))
            return;
        references.ForEach(LetGo);
        loadedAssets.Remove(category);
    }

    public static void ReleaseAll()
    {
        foreach (var references in loadedAssets.Values)
            references.ForEach(LetGo);
        loadedAssets.Clear();
    }

    static bool IsValid(AssetReference reference) => Engine.Assets.Assets.Has(reference.Name);

    static void LetGo(AssetReference reference)
    {
        if (handles.Remove(reference, out var handle))
            handle.Release();
        OnAssetUnloaded?.Invoke(reference);
    }
}

public static class AddressedAssetsExtensions
{
    public static void Release(this AssetHandle handle) => handle.Release();

    public static void Release(this IReadOnlyList<AssetHandle> handles)
    {
        foreach (var handle in handles)
            handle.Release();
    }
}
