using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Assets;

public sealed class AddressedAssetsCatalogLoader() : Loader("addressed_assets_catalog")
{
    protected override Task Load(LoaderCollection loaders)
    {
        Contexts.sharedInstance.config.SetAddressableAssetsCatalog(new());
        return Task.CompletedTask;
    }
}
