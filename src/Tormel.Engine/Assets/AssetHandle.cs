namespace Tormel.Engine.Assets;

/// <summary>Keeps a shared thing from being let go. Releasing it twice does no harm.</summary>
public sealed class AssetHandle : IDisposable
{
    AssetEntry? entry;

    internal AssetHandle(AssetEntry entry)
    {
        this.entry = entry;
        entry.Hold();
    }

    public bool IsValid => entry != null;

    public void Release()
    {
        var held = entry;
        entry = null;
        held?.Release();
    }

    public void Dispose() => Release();
}
