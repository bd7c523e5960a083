using Tormel.Engine.Assets;
using Shared = Tormel.Engine.Assets.Assets;

namespace Tormel.Library.Loading;

/// <summary>Things by name, shared ones (cached) or new ones. A missing one is told in the log and reads as nothing.</summary>
public static class Assets
{
    public static T? Load<T>(bool cache, string name)
        where T : class
    {
        if (!Shared.Has(name))
            Log.Warn($"Loaded {name} but was null");
        else if (cache)
            return Shared.Load<T>(name);
        else
            return Shared.Make<T>(name);
        return null;
    }

    /// <summary>A new one that carries the name.</summary>
    public static T InstantiateAsset<T>(string address, Node? parent = null)
        where T : Node => Shared.Instantiate<T>(address, parent);

    public static T InstantiateAssetReference<T>(AssetReference reference, Node? parent = null)
        where T : Node => Shared.Instantiate<T>(reference.Name, parent);

    // Things are made when they are asked for: these tasks are done when they are handed out.

    public static Task<T> LoadAssetAsync<T>(AssetReference reference, out AssetHandle handle)
        where T : class => Task.FromResult(Shared.LoadAssetReference<T>(reference, out handle));

    public static Task<T> InstantiateAssetAsync<T>(string address, Node? parent = null)
        where T : Node => Task.FromResult(InstantiateAsset<T>(address, parent));

    public static Task<T> InstantiateAssetReferenceAsync<T>(
        AssetReference reference,
        Node? parent = null
    )
        where T : Node => InstantiateAssetAsync<T>(reference.Name, parent);
}
