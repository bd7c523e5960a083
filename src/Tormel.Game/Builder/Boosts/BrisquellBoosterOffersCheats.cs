/*
 * Makes a chosen helper offer its boost on demand: each option names a boost type, and the first
 * helper whose data has that type is used.
 */
using Tormel.Game.Base.Developer;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Boosts;

/// <summary>Offers that come at once, whatever they usually wait for.</summary>
public sealed class BrisquellBoosterOffersCheats : ICorvaneDebugOption
{
    public void OfferCoinBooster() => Offer<CoinBooster>();

    public void OfferXpBooster() => Offer<XpMultiplierChanceBooster>();

    public void OfferResourceBooster() => Offer<BetterResourceSpawnChanceBooster>();

    static void Offer<T>()
        where T : IGenericBoostConfig
    {
        // Does nothing unless the builder is being played. First throws if no helper has such
        // data.
        if (Contexts.sharedInstance.brisquell.IsPlayed)
            Helpers
                .All.OfType<GenericHelper>()
                .First(static helper => helper.Data is T)
                .Offer("manual");
    }
}
