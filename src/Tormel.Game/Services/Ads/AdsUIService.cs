using Tormel.Game.App;

namespace Tormel.Game.Services.Ads;

/// <inheritdoc cref="IAdsUIService"/>
public sealed class AdsUIService(Contexts contexts) : IAdsUIService
{
    const float FadeIn = 0.25f;

    public void SetLoadingAd()
    {
        contexts.app.isAsyncLoading = true;
        contexts.app.asyncLoadingEntity!.isAsyncLoadingFadeIn = true;
        CorvaneService.Instance.AppPausedService.IsShowingAd = true;
    }

    public Task Transition() => Host.Current.Scope.Delay(FadeIn, unscaled: true);

    public void SetLoadingAdComplete()
    {
        contexts.app.isAsyncLoading = false;
        CorvaneService.Instance.AppPausedService.IsShowingAd = false;
    }

    public void ShowNoAdsAvailablePopup() { }
}
