using Tormel.Game.Builder.Analytics;

namespace Tormel.Game.Builder.Store;

/// <summary>The builder's store: whatever is paid for is handed over in the same step.</summary>
sealed class StoreFeature : Feature
{
    static bool isReported;

    static StoreFeature() => Statics.OnReset(static () => isReported = false);

    public StoreFeature(Contexts contexts)
    {
        Add(
            new AtStart(() => contexts.brisquell.isBrisquellStoreSeen = StoreNavigation.Seen.Value)
        );
        Add(new ResolveStoreSoftCurrencyPurchaseSystem(contexts));
        Add(new ResolveStoreOfferPurchaseSystem(contexts));
        Add(contexts.brisquell.On(BrisquellMatcher.PlayerLevel.Added(), _ =>
            {
                if (
                    isReported
                    || contexts.brisquell.playerLevel.Value != Configs.Brisquell.ShopMenuUnlockLevel
                )
                    return;
                isReported = true;
                Tracking.Instance.TrackUnlocked("bql_store_unlocked");
            }));
    }
}
