using Tormel.Game.Base.App;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Ads;

/// <summary>
/// Natural pauses, at which a phone would show an advert: from a level on, and with some time after the last one. Delays are
/// in seconds. A desktop shows none.
/// </summary>
public static class BrisquellAdService
{
    static IBrisquellAdsConfig Config => Configs.BrisquellAds;

    public static void ShowGridUnlockInterstitial(float delay) =>
        ShowInterstitial(delay, "bql_board", "bql_grid_unlock");

    public static void ShowEvolutionInterstitial(float delay) =>
        ShowInterstitial(delay, "bql_board", "bql_evolution");

    public static void ShowCrateDepletionInterstitial(float delay) =>
        ShowInterstitial(delay, "bql_board", "bql_crate_depletion");

    public static void ShowLevelUpInterstitial(float delay) =>
        ShowInterstitial(delay, "bql_player", "bql_level_up");

    /// <summary>What counts is the moment in which the delay is over.</summary>
    static void ShowInterstitial(float delay, string feature, string location) =>
        BrisquellService.Instance.Scope.After(
            delay,
            () =>
            {
                if (ShouldShowInterstitial)
                    AdService.Instance.ShowInterstitial(
                        new AdCallParameters(feature, location, "")
                    );
            },
            unscaled: true
        );

    public static bool ShouldShowInterstitial =>
        Contexts.sharedInstance.brisquell is { IsPlayed: true, hasPlayerLevel: true } builder
        && builder.playerLevel.Value >= Config.AdUnlockLevel
        && !CorvaneService.Instance.AppPausedService.IsShowingAd
        && SecondsSince(AdService.Instance.LastInterstitialTime) >= AdFreeSeconds;

    /// <summary>Who has just come is left in peace for longer.</summary>
    static int AdFreeSeconds =>
        SecondsSince(CorvaneService.Instance.SessionsService!.SessionStartTime)
        >= Config.InitialAdFreeSecondsDuration
            ? Config.AdFreeSeconds
            : Config.InitialAdFreeSeconds;

    static double SecondsSince(DateTime time) => (Host.Current.Clock.UtcNow - time).TotalSeconds;
}
