using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Tickets;

/// <summary>Tickets and gems together, once.</summary>
sealed class TicketOneTimeOffer()
    : LevelOffer(
        Configs.BrisquellStore.FirstTimeTicketOfferIAPProduct,
        Configs.Brisquell.OneTimeOfferUnlockLevel,
        seen
    )
{
    static readonly Saved<bool> seen = new("TicketOneTimeOfferSeen", false);
    static readonly Saved<bool> bought = new("TicketOneTimeOfferBought", false);

    public override string Picture => "store/gems-2";

    public override string Title => Localization.KeyBuilderTicketOfferTitle;

    public override string Text
    {
        get
        {
            var (tickets, gems) = Configs.BrisquellStore.OneTimeTicketShopOption;
            return Localization.Current.BuilderTicketOfferText($"{tickets}", $"{gems}");
        }
    }

    public override bool IsOpen => Configs.Brisquell.TicketFeatureEnabled && !bought.Value;

    public override void Show(BrisquellContext builder) => builder.Open<TicketOneTimeOfferPopup>();

    public override void Grant(Contexts contexts)
    {
        const string details = "ticket_one_time_offer";
        bought.Value = true;
        var (tickets, gems) = Configs.BrisquellStore.OneTimeTicketShopOption;
        contexts.brisquell.Hand(BrisquellCurrencyType.Ticket, "purchase", details, tickets);
        contexts.brisquell.Hand(BrisquellCurrencyType.HardCurrency, "purchase", details, gems);
    }
}

[ViewAsset("TicketOneTimeOfferPopupView")]
public sealed class TicketOneTimeOfferPopup() : PuzzleOfferPopup(new TicketOneTimeOffer());
