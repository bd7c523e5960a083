using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Tickets;
using Tormel.Game.Builder.Workers;

namespace Tormel.Game.Builder.Store;

/// <summary>From their level on, offers wait in the store until they are taken, whether or not they have opened by themselves.</summary>
static class StoreOffers
{
    public static IEnumerable<StoreCard> Cards
    {
        get
        {
            var offers = Configs.BrisquellOffer;
            if (
                IsKnown(DoubleWorkerOffer.Seen, offers.DoubleWorkerUnlockLevel)
                && (offers.DoubleWorkerEnabled || DoubleWorkerOffer.Bought.Value)
            )
                yield return Card(
                    new DoubleWorkerOffer(),
                    "builder/worker",
                    Localization.KeyBuilderDoubleWorkerTitle,
                    Localization.KeyBuilderDoubleWorkerText
                );
            if (IsKnown(PermanentWorkerOffer.Seen, offers.PermanentWorkerUnlockLevel))
                yield return Card(
                    new PermanentWorkerOffer(),
                    "builder/worker",
                    Localization.KeyBuilderPermanentWorkerTitle,
                    Localization.KeyBuilderPermanentWorkerText
                );
            if (IsKnown(TicketOneTimeOffer.Seen, Configs.Brisquell.OneTimeOfferUnlockLevel))
                yield return Card(
                    new TicketOneTimeOffer(),
                    "store/gems-2",
                    Localization.KeyBuilderTicketOfferTitle,
                    TicketOneTimeOffer.Text
                );
            if (IsKnown(MonthPackOffer.Seen, offers.ThirtyDaysHardCurrencyPackOfferUnlockLevel))
                yield return Card(
                    new MonthPackOffer(),
                    "store/gems-3",
                    Localization.KeyBuilderMonthTitle,
                    MonthPackOffer.Text
                );
        }
    }

    /// <summary>Levels begin anew with each world, and what was seen stays.</summary>
    static bool IsKnown(Saved<bool> seen, int level) =>
        seen.Value || Contexts.sharedInstance.brisquell.playerLevel.Value >= level;

    static StoreCard Card(PurchasableStoreItem item, string picture, string title, string text) =>
        new(new Toy(picture, 156), title, text, new OfferButton(item));
}
