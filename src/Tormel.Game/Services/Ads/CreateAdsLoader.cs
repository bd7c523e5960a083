using Tormel.Game.App;
using Tormel.Game.App.Loading;
using Tormel.Game.Services.Ads.Promotion;
using Tormel.Game.Ui.Settings;

namespace Tormel.Game.Services.Ads;

public sealed class CreateAdsLoader() : Loader("create_ads_async")
{
    protected override Task Load(LoaderCollection loaders)
    {
        AdService.Instance.Init(CorvaneService.Instance.IsFirstSession);
        SettingsSections.Add(XpromoView.Create);
        return Task.CompletedTask;
    }
}
