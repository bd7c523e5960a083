/*
 * Keeps what is owned and spent of each currency under saved keys, for Purse.
 */
namespace Tormel.Game.Base.Wallet;

public static class WalletSaves
{
    /// <summary>What the player owns of each currency.</summary>
    public static readonly PerName<int> Balance = new("Game.Currency.");
    public static readonly PerName<int> Spent = new("Game.CurrencySpent.");

    /// <summary>
    /// Stands below Balance and Spent, because static fields are initialized in textual order.
    /// </summary>
    public static readonly Saved<int> Coins = new(Balance.Key(CurrencyService.GoldCurrencyId), 0);
    public static readonly Saved<int> CoinsSpent = new(
        Spent.Key(CurrencyService.GoldCurrencyId),
        0
    );
}
