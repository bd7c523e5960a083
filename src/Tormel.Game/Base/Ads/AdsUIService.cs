/*
 * Puts the loading overlay up around an advert and marks that time in AppPausedService, so that a
 * pause can be told to be the advert's own.
 */
using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Ads;

/// <inheritdoc cref="IAdsUIService"/>
public sealed class AdsUIService(Contexts contexts) : IAdsUIService
{
    public void SetLoadingAd()
    {
        contexts.app.isAsyncLoading = true;
        // Needs the line before it, as the entity is there only while isAsyncLoading is set.
        contexts.app.asyncLoadingEntity!.isAsyncLoadingFadeIn = true;
        CorvaneService.Instance.AppPausedService.IsShowingAd = true;
    }

    /// <summary>
    /// Lasts as long as the overlay's fade-in, in unscaled time.
    /// </summary>
    public Task Transition() =>
        Host.Current.Scope.Delay(Configs.Theme.AsyncLoadingFadeInDuration, unscaled: true);

    public void SetLoadingAdComplete()
    {
        contexts.app.isAsyncLoading = false;
        CorvaneService.Instance.AppPausedService.IsShowingAd = false;
    }

    public void ShowNoAdsAvailablePopup() => contexts.game.Open<NoAdsAvailablePopupView>();
}
