namespace Tormel.Game.Progression.Wallet;

public static class WalletSaves
{
    public static readonly Saved<int> Coins = new("Game.Currency.GC", 0);
    public static readonly Saved<int> CoinsSpent = new("Game.CurrencySpent.GC", 0);
    public static readonly Saved<int> Paintballs = new("Game.Currency.paintballs", 0);
    public static readonly Saved<int> PaintballsSpent = new("Game.CurrencySpent.paintballs", 0);
}
