using Tormel.Game.Builder.Store;

/// <summary>The page that the store opens on.</summary>
[Brisquell, Unique, Event(Self)]
public sealed class StoreTargetUiTabComponent : IComponent
{
    public StoreUiTab Value;
}

[Brisquell, Cleanup(DestroyEntity, Order = 33)]
public sealed class RequestStoreOfferPurchaseComponent : IComponent
{
    public PurchasableStoreItem Value;
}

[Brisquell, Cleanup(DestroyEntity, Order = 22)]
public sealed class RequestStoreRewardedOfferClaimComponent : IComponent;

[Brisquell, Cleanup(DestroyEntity, Order = 23)]
public sealed class RequestStoreSoftCurrencyPurchaseComponent : IComponent
{
    public ShopSoftCurrencyData Value;
}

[Brisquell, Unique, Event(Any)]
public sealed class ThirtyDaysHardCurrencyPackOfferComponent : IComponent
{
    public HardCurrencyPackOfferStatus Value;
    public ThirtyDaysHardCurrencyPackDateData DateData;
    public List<HardCurrencyPackRewardStatus> Days;
}

namespace Brisquell
{
    [Brisquell, Unique]
    public sealed class StoreSeenComponent : IComponent;
}
