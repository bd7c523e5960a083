/*
 * Lets a developer switch adverts and ask for them by hand, through the same AdService as the
 * game, so the switches change the saved values.
 */
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Base.Ads;

public sealed class AdsCheats : ICorvaneDebugOption
{
    static AdService Ads => AdService.Instance;

    /// <summary>
    /// AdsDisabled is assigned first, so its event is raised before RewardedVideosDisabled changes.
    /// </summary>
    public void EnableAds() => Ads.RewardedVideosDisabled = Ads.AdsDisabled = false;

    public void DisableAds() => Ads.RewardedVideosDisabled = Ads.AdsDisabled = true;

    /// <summary>
    /// Not forced: pacing or a blocker can refuse it, which logs success=False.
    /// </summary>
    public void ShowInterstitial() =>
        Ads.ShowInterstitial(
            new InterAdCallParameters(InterstitialAdSource.Other, "cheat", ""),
            static result => Log.Info($"ShowInterstitial: success={result.Success}")
        );

    public void ShowRewardedVideo() =>
        Ads.ShowRewardedVideo(
            RvAdCallParameters.For(new AdCallParameters("", "")) with
            {
                Item = "cheat",
            }
        );
}
