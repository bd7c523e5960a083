/*
 * Bundles the source, feature and place of an interstitial request into one value.
 */
namespace Tormel.Game.Base.Ads;

public readonly record struct InterAdCallParameters(
    InterstitialAdSource AdSource,
    string Feature,
    string AdLocation,
    string Details = ""
);
