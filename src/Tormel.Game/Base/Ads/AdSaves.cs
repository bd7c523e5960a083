/*
 * Keeps the keys and starting values of what is saved about adverts and breaks. AdService reads
 * and writes the switches and counts through its properties. A changed key would no longer find
 * what a player has saved under the old one.
 */
namespace Tormel.Game.Base.Ads;

static class AdSaves
{
    /// <summary>1 = no adverts; breaks are still offered.</summary>
    public static readonly Saved<int> AdsDisabled = new("Corvane.Ads.AreAdsDisabled", 0);
    public static readonly Saved<bool> RewardedVideosDisabled = new(
        "Corvane.Ads.AreRewardedVideosDisabled",
        false
    );
    public static readonly Saved<int> TotalInterstitials = new("Corvane.Ads.TotalInterstitials", 0);
    /// <summary>
    /// Holds a copy of the running total, taken at each interstitial of the first session.
    /// </summary>
    public static readonly Saved<int> TotalInterstitialsFirstSession = new(
        "Corvane.Ads.TotalInterstitialsFirstSession",
        0
    );
    public static readonly Saved<int> TotalRewardedVideos = new(
        "Corvane.Ads.TotalRewardedVideos",
        0
    );
    /// <summary>
    /// Counted up by itself, not copied from the total as with interstitials.
    /// </summary>
    public static readonly Saved<int> TotalRewardedVideosFirstSession = new(
        "Corvane.Ads.TotalRewardedVideosFirstSession",
        0
    );

    /// <summary>When coins were last given for nothing but a break.</summary>
    public static readonly Saved<DateTime> LastFreeMoney = new(
        "Tormel.Breaks.LastFreeMoney",
        DateTime.MinValue
    );
}
