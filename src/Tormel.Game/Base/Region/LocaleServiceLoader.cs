/*
 * Loading waits here until LocaleService has asked the configured host or read the device.
 */
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Region;

public sealed class LocaleServiceLoader() : Loader("locale_service_async")
{
    protected override Task Load(LoaderCollection loaders) =>
        LocaleService.Instance.Load(Configs.App.RegionHost);
}
