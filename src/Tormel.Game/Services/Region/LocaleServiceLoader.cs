using Tormel.Game.App.Loading;

namespace Tormel.Game.Services.Region;

public sealed class LocaleServiceLoader() : Loader("locale_service_async")
{
    protected override Task Load(LoaderCollection loaders) =>
        LocaleService.Instance.Load(Configs.App.RegionHost);
}
