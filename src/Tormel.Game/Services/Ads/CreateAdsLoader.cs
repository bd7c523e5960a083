using Tormel.Game.App;
using Tormel.Game.App.Loading;

namespace Tormel.Game.Services.Ads;

public sealed class CreateAdsLoader() : Loader("create_ads_async")
{
    protected override Task Load(LoaderCollection loaders)
    {
        AdService.Instance.Init(CorvaneService.Instance.IsFirstSession);
        return Task.CompletedTask;
    }
}
