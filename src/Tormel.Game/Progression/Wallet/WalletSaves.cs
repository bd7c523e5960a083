namespace Tormel.Game.Progression.Wallet;

public static class WalletSaves
{
    public static readonly Saved<int> Coins = new("Game.Currency.GC", 0);
}
