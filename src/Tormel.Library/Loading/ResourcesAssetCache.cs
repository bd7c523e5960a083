namespace Tormel.Library.Loading;

public interface IAssetCache
{
    object? Load(bool cache, string name);

    void Clear();
}

/// <summary>Things of one kind by name. They are shared with everybody else who asks for them by that name.</summary>
public sealed class ResourcesAssetCache<T> : IAssetCache
    where T : class
{
    public object? Load(bool cache, string name) => Assets.Load<T>(cache, name);

    /// <summary>Lets go of what nobody holds, of this kind and all others.</summary>
    public void Clear() => Engine.Assets.Assets.ClearCaches();
}
