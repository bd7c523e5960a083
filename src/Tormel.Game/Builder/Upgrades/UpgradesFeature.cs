using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>Upgrades that stay.</summary>
sealed class UpgradesFeature : Feature
{
    public UpgradesFeature(Contexts contexts)
    {
        Add(new InitializeUpgradesSystem(contexts));
        Add(new HandleUpgradeSystem(contexts));
        Add(new UpgradeAffordableSystem(contexts));
        Add(new ActivateBankSystem(contexts));
        Insert(new SaveUpgradesSystem(contexts), folder: typeof(SavingBarrier));
    }
}
