namespace Tormel.Game.Base.Assets;

/// <summary>Where features ask which assets there are.</summary>
public sealed class AddressedAssetsService
{
    public static AddressedAssetsCatalogCollection CatalogCollection =>
        GetCatalogCollection(Contexts.sharedInstance);

    public static AddressedAssetsCatalogCollection GetCatalogCollection(Contexts contexts) =>
        contexts.config.addressableAssetsCatalog.Value;
}
