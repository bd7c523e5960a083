namespace Tormel.Game.Base.Ads.AppOpen;

/// <summary>Shows an advert when the game is opened or comes back.</summary>
public sealed class AppOpenAdsService(AdService ads, IAdProvider provider, IAdsUIService ui)
{
    public bool IsAdReady => !ads.AdsDisabled && provider.IsAdReady;

    /// <summary>True when it was shown to its end.</summary>
    public async Task<bool> ShowAppOpenAd()
    {
        if (!IsAdReady)
            return false;
        ui.SetLoadingAd();
        try
        {
            Kestrune.Event("app_open_ad_started", level: -1);
            var result = await provider.ShowAd();
            Kestrune.Event(
                result.Success ? "app_open_ad_completed" : "app_open_ad_error",
                level: -1
            );
            AdRevenue.Earn(result.Revenue, "FullScreen");
            return result.Success;
        }
        finally
        {
            ui.SetLoadingAdComplete();
        }
    }
}
