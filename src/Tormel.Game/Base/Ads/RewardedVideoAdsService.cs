/*
 * Takes a request for a rewarded break from the first check to the result. ShowRewardedVideo
 * answers at once where breaks are off or none is ready; otherwise Show covers the screen, runs
 * the provider and lifts the cover. Events go out before and after, and only a rewarded result is
 * counted and adds revenue.
 */
namespace Tormel.Game.Base.Ads;

/// <summary>Shows the break that a reward asks for, and counts those that were watched to the end.</summary>
public sealed class RewardedVideoAdsService(AdService ads, IAdProvider provider, IAdsUIService ui)
{
    static readonly ShowRewardedVideoResult failed = new(Success: false, Rewarded: false);

    public bool AreRewardedVideosEnabled => provider.IsEnabled;

    /// <summary>Where breaks are switched off, the reward comes at once.</summary>
    public async Task<ShowRewardedVideoResult> ShowRewardedVideo(RvAdCallParameters parameters)
    {
        // Comes before the ready check, so a player without breaks gets the reward with no popup,
        // no event and no count.
        if (ads.RewardedVideosDisabled || !provider.IsEnabled)
            return new(Success: true, Rewarded: true);
        if (!provider.IsAdReady)
        {
            ui.ShowNoAdsAvailablePopup();
            return failed;
        }
        Tell("rw_ad_tapped", parameters, Params.New.Set("item", parameters.Item));
        var result = await Show();
        if (!result.Success)
        {
            Tell("rw_ad_failed", parameters, Params.New.Set("item", parameters.Item));
            ui.ShowNoAdsAvailablePopup();
        }
        else if (result.Rewarded)
        {
            // A break that was left early, with Success but not Rewarded, reaches neither branch:
            // no event and no popup.
            var values = parameters.BaseParams ?? Params.New;
            if (parameters.Item.Length > 0)
                values.Set("item", parameters.Item);
            Tell("rw_ad_completed", parameters, values);
            ads.RewardedVideoCompleted();
            AdRevenue.Earn(result.Revenue, "Rewarded Video");
        }
        return result;
    }

    async Task<ShowRewardedVideoResult> Show()
    {
        ui.SetLoadingAd();
        try
        {
            await ui.Transition();
            // An exception becomes a failed result, but a cancellation goes on to the caller. The
            // cover is lifted in both cases.
            return await provider.ShowAd();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            return failed;
        }
        finally
        {
            ui.SetLoadingAdComplete();
        }
    }

    static void Tell(string type, RvAdCallParameters parameters, Params values) =>
        Kestrune.Event(type, parameters.Level, values);
}
