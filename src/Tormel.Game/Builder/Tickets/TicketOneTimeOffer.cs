using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Tickets;

/// <summary>Tickets and gems together, once.</summary>
sealed class TicketOneTimeOffer()
    : PurchasableStoreItem(Configs.BrisquellStore.FirstTimeTicketOfferIAPProduct)
{
    public static readonly Saved<bool> Seen = new("TicketOneTimeOfferSeen", false);
    public static readonly Saved<bool> Bought = new("TicketOneTimeOfferBought", false);

    public override bool IsOpen => Configs.Brisquell.TicketFeatureEnabled && !Bought.Value;

    public static string Text
    {
        get
        {
            var (tickets, gems) = Configs.BrisquellStore.OneTimeTicketShopOption;
            return Localization.Current.BuilderTicketOfferText($"{tickets}", $"{gems}");
        }
    }

    public override void Grant(Contexts contexts)
    {
        const string details = "ticket_one_time_offer";
        Bought.Value = true;
        var (tickets, gems) = Configs.BrisquellStore.OneTimeTicketShopOption;
        contexts.brisquell.Hand(BrisquellCurrencyType.Ticket, "purchase", details, tickets);
        contexts.brisquell.Hand(BrisquellCurrencyType.HardCurrency, "purchase", details, gems);
    }
}

[ViewAsset("TicketOneTimeOfferPopupView")]
public sealed class TicketOneTimeOfferPopup : PuzzleOfferPopup
{
    protected override Saved<bool> Seen => TicketOneTimeOffer.Seen;

    protected override void Build() =>
        Offer(
            new TicketOneTimeOffer(),
            "store/gems-2",
            Localization.KeyBuilderTicketOfferTitle,
            TicketOneTimeOffer.Text
        );
}
