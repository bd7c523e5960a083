using Tormel.Game.App.Saves;

namespace Tormel.Game.Progression.Wallet;

/// <summary>Brings coins of the first versions into the wallet.</summary>
sealed class CurrencyUserDataMigrationSystem : IInitializeSystem
{
    public void Initialize()
    {
        SavedKeys.RenameInt("Game.Currency", WalletSaves.Coins.Key);
        SavedKeys.RenameInt("Game.CurrencySpent", WalletSaves.CoinsSpent.Key);
    }
}
