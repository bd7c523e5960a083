namespace Tormel.Game.Base.Assets;

/// <summary>Knows every view that can be asked for by name. The list itself is generated from the views.</summary>
public sealed class AddressedAssetsCatalogCollection
{
    public bool Contains(AssetReference asset) => ViewAssets.Exists(asset.Name);
}
