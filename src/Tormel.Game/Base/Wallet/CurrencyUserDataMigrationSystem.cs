namespace Tormel.Game.Base.Wallet;

/// <summary>Brings coins of the first versions into the wallet. Nobody begins with debts, which only a damaged value can tell of.</summary>
sealed class CurrencyUserDataMigrationSystem : IInitializeSystem
{
    public void Initialize()
    {
        SavedKeys.RenameInt("Game.Currency", WalletSaves.Coins.Key);
        SavedKeys.RenameInt("Game.CurrencySpent", WalletSaves.CoinsSpent.Key);
        foreach (var id in Configs.App.CurrencyIds)
            if (WalletSaves.Balance[id] < 0)
                WalletSaves.Balance[id] = 0;
    }
}
