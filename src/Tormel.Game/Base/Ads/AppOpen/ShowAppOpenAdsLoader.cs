using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Ads.AppOpen;

/// <summary>
/// An advert while the game loads, and one whenever the player comes back after a while. Whoever starts the game for the
/// first time, or without adverts, sees none until the next start.
/// </summary>
public sealed class ShowAppOpenAdsLoader() : Loader("ShowAppOpenAds")
{
    const string Feature = "app_open_ads";

    DateTime pausedAt;
    bool isOwnPause;

    static AdService Ads => AdService.Instance;
    static AppPausedService Pauses => CorvaneService.Instance.AppPausedService;

    protected override async Task Load(LoaderCollection loaders)
    {
        if (
            !Configs.Service.AppOpenAdsEnabled
            || Ads.AdsDisabled
            || CorvaneService.Instance.IsFirstSession
        )
            return;
        Pauses.PauseChanged += OnPauseChanged;
        var clock = Host.Current.Clock;
        var patience = clock.UnscaledTime + Configs.Service.AppOpenMaxAdLoadingWaitTime;
        await Host.Current.Scope.Until(() =>
            Ads.IsAppOpenAdReady || clock.UnscaledTime >= patience
        );
        // Nobody who could be playing should see it.
        if (Ads.IsAppOpenAdReady && !GameStateService.Instance.IsGameReady)
            Ads.ShowAppOpenAd(new(Feature, "loading"));
    }

    void OnPauseChanged(bool isPaused)
    {
        var now = Host.Current.Clock.UtcNow;
        if (isPaused)
            (pausedAt, isOwnPause) = (now, Pauses.IsShowingAd);
        else if (
            !(isOwnPause && GameStateService.Instance.IsGameReady)
            && (now - pausedAt).TotalSeconds >= Configs.Service.AppOpenAdsMinAppPauseSeconds
        )
            Ads.ShowAppOpenAd(new(Feature, "app_resume"));
    }
}
