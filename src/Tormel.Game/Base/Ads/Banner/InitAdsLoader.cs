/*
 * Starts the wait for the banner in the background and finishes at once, so that loading isn't
 * held up.
 */
using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Ads.Banner;

/// <summary>Brings the banner a moment after the player can play.</summary>
public sealed class InitAdsLoader() : Loader("initialize_ads")
{
    const double SecondsBeforeBanner = 3;

    protected override Task Load(LoaderCollection loaders)
    {
        if (AdService.IsBannerEnabled)
            ShowBanner(Host.Current.Scope).FireAndForget();
        return Task.CompletedTask;
    }

    static async Task ShowBanner(Scope scope)
    {
        await scope.Delay(SecondsBeforeBanner, unscaled: true);
        // Both waits must pass: a game ready after 1 second gets its banner at 3, one ready after
        // 10 seconds at about 10.
        await scope.Until(static () => GameStateService.Instance.IsGameReady);
        // Checks the conditions again, so adverts disabled during the wait bring no banner.
        AdService.Instance.TryShowBanner();
    }
}
