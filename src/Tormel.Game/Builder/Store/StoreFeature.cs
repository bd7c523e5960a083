namespace Tormel.Game.Builder.Store;

/// <summary>The builder's store: whatever is paid for is handed over in the same step.</summary>
sealed class StoreFeature : Feature
{
    public StoreFeature(Contexts contexts)
    {
        Add(
            new AtStart(() => contexts.brisquell.isBrisquellStoreSeen = StoreNavigation.Seen.Value)
        );
        Add(new ResolveStoreSoftCurrencyPurchaseSystem(contexts));
        Add(new ResolveStoreOfferPurchaseSystem(contexts));
    }
}
