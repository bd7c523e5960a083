using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>Upgrades for one board.</summary>
sealed class TemporaryUpgradesFeature : Feature
{
    /// <summary>1 for those that were bought.</summary>
    public static readonly PerName<int> Bought = new("Boosts.");

    public TemporaryUpgradesFeature(Contexts contexts)
    {
        Add(new RefreshTemporaryUpgradesSystem(contexts));
        Add(new PurchaseTemporaryUpgradesSystem(contexts));
        Insert(new SaveTemporaryUpgradesSystem(contexts), folder: typeof(SavingBarrier));
    }
}
