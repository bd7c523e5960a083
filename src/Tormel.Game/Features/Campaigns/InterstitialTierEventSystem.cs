/*
 * Raises the player's saved-up advert tier whenever the total of interstitials changes. MoveUp
 * compares the total with the threshold of the next tier, stores that tier and reports it to both
 * tracking services, then checks again from there.
 */
using Tormel.Game.Base.Analytics.Builders;

namespace Tormel.Game.Features.Campaigns;

/// <summary>Moves the player up tier by tier, and tells of each.</summary>
sealed class InterstitialTierEventSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    public void Initialize() => AdService.Instance.TotalInterstitialsChanged += MoveUp;

    /// <summary>
    /// Must take off the same handler that Initialize added, or the ad service would go on calling
    /// this system.
    /// </summary>
    public void TearDown() => AdService.Instance.TotalInterstitialsChanged -= MoveUp;

    void MoveUp(int total)
    {
        var config = Configs.FendrixApp;
        var tokens = Configs.FendrixService;
        // One change can pass several tiers, and each is reported: with thresholds 10, 20 and 30,
        // a total of 25 moves Affected up twice. The tier is read anew each round, so it has to be
        // replaced before the next one.
        while (true)
        {
            var (next, needed, name, token) = contexts.app.interstitialTier.Value switch
            {
                InterstitialTier.Affected => (
                    InterstitialTier.Top30PercentInterstitial,
                    config.Top30PercentInterstitial,
                    "top30perc_interstitial",
                    tokens.Top30PercentInterstitial
                ),
                InterstitialTier.Top30PercentInterstitial => (
                    InterstitialTier.Top20PercentInterstitial,
                    config.Top20PercentInterstitial,
                    "top20perc_interstitial",
                    tokens.Top20PercentInterstitial
                ),
                InterstitialTier.Top20PercentInterstitial => (
                    InterstitialTier.Top10PercentInterstitial,
                    config.Top10PercentInterstitial,
                    "top10perc_interstitial",
                    tokens.Top10PercentInterstitial
                ),
                _ => (InterstitialTier.NotAffected, int.MaxValue, "", ""),
            };
            // Reaching the threshold exactly is enough. Past the last tier the need is
            // int.MaxValue, which ends the loop for any smaller total.
            if (total < needed)
                return;
            contexts.app.ReplaceInterstitialTier(next);
            Tracking.Instance.Track(name);
            CorvaneAdjust.TrackEvent(token);
        }
    }
}
