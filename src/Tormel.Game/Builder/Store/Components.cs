using Tormel.Game.Builder.Store;

/// <summary>The page that the store opens on.</summary>
[Brisquell, Unique, Event(Self)]
public sealed class StoreTargetUiTabComponent : IComponent
{
    public StoreUiTab Value;
}

/// <summary>Evolutions until the next offer.</summary>
[Brisquell, Unique]
public sealed class StoreOfferIndexComponent : IComponent
{
    public int Value;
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

/// <summary>How often the free cash can still be taken today.</summary>
[Brisquell, Unique, Event(Any)]
public sealed class RewardedVideoHardCurrencyClaimedOfferComponent : IComponent
{
    public int Value;
}

[Brisquell, Unique, Event(Any)]
public sealed class ThirtyDaysHardCurrencyPackOfferComponent : IComponent
{
    public HardCurrencyPackOfferStatus Value;
    public ThirtyDaysHardCurrencyPackDateData DateData;
    public List<HardCurrencyPackRewardStatus> Days;
}

[Brisquell]
public sealed class RequestThirtyDaysHardCurrencyPackRewardClaimComponent : IComponent
{
    public int Value;
    public Vector3 RewardPosition;
}

[Brisquell]
public sealed class RequestThirtyDaysHardCurrencyPackRewardRestoreComponent : IComponent
{
    public int Value;
}

namespace Brisquell
{
    [Brisquell, Unique]
    public sealed class StoreSeenComponent : IComponent;
}
