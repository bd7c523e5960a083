namespace Tormel.Game.Progression.Wallet;

public static class WalletSaves
{
    public static readonly Saved<int> Coins = Balance(CurrencyService.GoldCurrencyId);
    public static readonly Saved<int> CoinsSpent = Spent(CurrencyService.GoldCurrencyId);

    public static Saved<int> Balance(string currency) => new("Game.Currency." + currency, 0);

    public static Saved<int> Spent(string currency) => new("Game.CurrencySpent." + currency, 0);
}
