using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Tickets;

/// <summary>Tickets for gems, or for nothing.</summary>
sealed class TicketRefillSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestTicketRefill.Added()
    )
{
    protected override bool Filter(BrisquellEntity entity) => entity.hasRequestTicketRefill;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var request in entities)
            Refill(request.requestTicketRefill.Amount, request.requestTicketRefill.Price);
    }

    void Refill(int amount, int price)
    {
        var builder = contexts.brisquell;
        if (
            price > 0
            && !builder.SpendCurrency(
                BrisquellCurrencyType.HardCurrency,
                "shop",
                Configs.BrisquellStore.FirstTimeTicketOfferIAPProduct.Id,
                price
            )
        )
            builder.Open<NotEnoughCashPopup>();
        else
            builder.Hand(
                BrisquellCurrencyType.Ticket,
                "ticket_refill",
                price > 0 ? "ticket" : "initial_ticket",
                amount
            );
    }
}
