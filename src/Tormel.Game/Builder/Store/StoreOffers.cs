using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Tickets;
using Tormel.Game.Builder.Workers;

namespace Tormel.Game.Builder.Store;

/// <summary>Offers that were made once wait in the store until they are taken.</summary>
static class StoreOffers
{
    public static IEnumerable<StoreCard> Cards
    {
        get
        {
            if (
                DoubleWorkerOffer.Seen.Value
                && (Configs.BrisquellOffer.DoubleWorkerEnabled || DoubleWorkerOffer.Bought.Value)
            )
                yield return Card(
                    new DoubleWorkerOffer(),
                    "builder/worker",
                    Localization.KeyBuilderDoubleWorkerTitle,
                    Localization.KeyBuilderDoubleWorkerText
                );
            if (PermanentWorkerOffer.Seen.Value)
                yield return Card(
                    new PermanentWorkerOffer(),
                    "builder/worker",
                    Localization.KeyBuilderPermanentWorkerTitle,
                    Localization.KeyBuilderPermanentWorkerText
                );
            if (TicketOneTimeOffer.Seen.Value)
                yield return Card(
                    new TicketOneTimeOffer(),
                    "store/gems-2",
                    Localization.KeyBuilderTicketOfferTitle,
                    TicketOneTimeOffer.Text
                );
            if (MonthPackOffer.Seen.Value)
                yield return Card(
                    new MonthPackOffer(),
                    "store/gems-3",
                    Localization.KeyBuilderMonthTitle,
                    MonthPackOffer.Text
                );
        }
    }

    static StoreCard Card(PurchasableStoreItem item, string picture, string title, string text) =>
        new(new Toy(picture, 156), title, text, new OfferButton(item));
}
