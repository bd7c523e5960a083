using Tormel.Game.App.Loading;

namespace Tormel.Game.App.AssetCatalogs;

public sealed class AddressedAssetsCatalogLoader() : Loader("addressed_assets_catalog")
{
    protected override Task Load(LoaderCollection loaders)
    {
        Contexts.sharedInstance.config.SetAddressableAssetsCatalog(new());
        return Task.CompletedTask;
    }
}
