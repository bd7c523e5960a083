namespace Tormel.Game.Builder.Store;

/// <summary>What the builder's store sells, and for how many gems.</summary>
[Config("BrisquellStore")]
public interface IBrisquellStoreConfig
{
    /// <summary>A second worker for each job.</summary>
    StoreOfferData DoubleWorkerOfferIAPProduct { get; }

    /// <summary>Stands before the names of the icons.</summary>
    string StoreAssetsFolderPath { get; }

    /// <summary>A worker who stays.</summary>
    StoreOfferData PermanentWorkerIAPProduct { get; }

    /// <summary>The first tickets.</summary>
    StoreOfferData FirstTimeTicketOfferIAPProduct { get; }

    /// <summary>Gems for every day of a month.</summary>
    StoreOfferData ThirtyDaysPackIAPProduct { get; }

    /// <summary>Gems, once a day each.</summary>
    IReadOnlyList<ShopIapData> IapShopOptions { get; }

    /// <summary>Coins for gems.</summary>
    IReadOnlyList<ShopSoftCurrencyData> SoftCurrencyShopOptions { get; }

    /// <summary>The first one is for a break, the others for gems.</summary>
    IReadOnlyList<ShopExpertOptionData> ExpertShopOptions { get; }
    ShopTicketData TicketShopOption { get; }

    /// <summary>Tickets and gems together, once.</summary>
    ShopOneTimeTicketOfferData OneTimeTicketShopOption { get; }
}

/// <param name="Price">In coins of the main game.</param>
public sealed record StoreOfferData(string Id, int Price);

/// <param name="Price">In coins of the main game; 0 = free once a day.</param>
/// <param name="Name">Without effect: the store shows the number of gems.</param>
public sealed record ShopIapData(
    string Id,
    string Name,
    string IconPath,
    int HardCurrencyAmount,
    int Price = 0
);

/// <param name="Price">In gems.</param>
public sealed record ShopTicketData(int Amount, int Price);

public sealed record ShopOneTimeTicketOfferData(int TicketAmount, int HardCurrency);
