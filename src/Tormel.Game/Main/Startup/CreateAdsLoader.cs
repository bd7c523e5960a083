using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;
using Tormel.Game.Base.Ui.Settings;
using Tormel.Game.Features.Adverts.Promotion;

namespace Tormel.Game.Main.Startup;

public sealed class CreateAdsLoader() : Loader("create_ads_async")
{
    protected override Task Load(LoaderCollection loaders)
    {
        AdService.Instance.Init(CorvaneService.Instance.IsFirstSession);
        SettingsSections.Add(XpromoView.Create);
        return Task.CompletedTask;
    }
}
