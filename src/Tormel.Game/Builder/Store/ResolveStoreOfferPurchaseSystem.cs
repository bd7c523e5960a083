using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Store;

/// <summary>Offers for coins of the puzzle, or for nothing.</summary>
sealed class ResolveStoreOfferPurchaseSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestStoreOfferPurchase.Added()
    )
{
    protected override bool Filter(BrisquellEntity entity) => entity.hasRequestStoreOfferPurchase;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var request in entities)
            Sell(request.requestStoreOfferPurchase.Value);
    }

    void Sell(PurchasableStoreItem item)
    {
        if (!item.IsOpen)
            return;
        if (item.Price == 0)
            item.Grant(contexts);
        else if (
            !CurrencyService.Buy(item.Price, "bql_" + item.Id, () => () => item.Grant(contexts))
        )
            FloatingTextExtension.ShowFloatingText(
                contexts,
                Localization.KeyBuilderStorePuzzleShortText,
                vibrate: true
            );
    }
}
