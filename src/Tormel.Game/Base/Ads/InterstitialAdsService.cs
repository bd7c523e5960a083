namespace Tormel.Game.Base.Ads;

/// <summary>Decides whether an advert may interrupt the game now, and shows it.</summary>
public sealed class InterstitialAdsService(AdService ads, IAdProvider provider, IAdsUIService ui)
{
    public bool CanShowInterstitial => !ads.AdsDisabled && provider.IsEnabled && provider.IsAdReady;

    /// <summary>Enough time has passed, or enough chances were left unused, and nobody holds adverts back.</summary>
    public bool IsInterstitialAvailable
    {
        get
        {
            var elapsed = (Host.Current.Clock.UtcNow - ads.LastInterstitialTime).TotalSeconds;
            return !ads.AreAdsBlocked
                && (
                    elapsed >= Configs.App.AdFreeSeconds
                    || ads.SkippedInterstitial >= Configs.App.AdFreeSkips
                );
        }
    }

    /// <summary>True when an advert was shown to its end.</summary>
    public async Task<bool> ShowInterstitial(bool force)
    {
        if (!CanShowInterstitial || !(force || IsInterstitialAvailable))
            return false;
        ui.SetLoadingAd();
        try
        {
            await ui.Transition();
            return provider.IsAdReady && (await provider.ShowAd()).Success;
        }
        finally
        {
            ui.SetLoadingAdComplete();
        }
    }
}
