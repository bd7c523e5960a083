using Tormel.Game.Base.Ads.AppOpen;
using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Ads;

/// <summary>Whether an advert at the start was shown to its end.</summary>
public readonly record struct AdAppOpenResult(bool Success);

public sealed partial class AdService
{
    readonly AppOpenAdsService appOpenAds;

    public bool IsAppOpenAdReady => Configs.Service.AppOpenAdsEnabled && appOpenAds.IsAdReady;

    /// <summary>Who has just got the game sees none yet.</summary>
    public async void ShowAppOpenAd(
        AdCallParameters place,
        Action<AdAppOpenResult>? onClosed = null
    )
    {
        var age = (Host.Current.Clock.UtcNow - CorvaneService.Instance.AppInstall).TotalSeconds;
        var isShown =
            IsAppOpenAdReady
            && age >= Configs.Service.AppOpenAdsInitialAdFreeSeconds
            && await OneAtATime(appOpenAds.ShowAppOpenAd);
        if (isShown)
            InterstitialDisplayed();
        onClosed?.Invoke(new(isShown));
    }
}
