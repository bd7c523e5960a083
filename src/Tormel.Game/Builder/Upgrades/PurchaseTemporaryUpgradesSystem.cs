using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>The player buys a boost for the board. It works as long as the board does.</summary>
sealed class PurchaseTemporaryUpgradesSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestStoreBoostPurchase.Added()
    )
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity is { isRequestStoreBoostPurchase: true, isActive: false, hasUpgradeCost: true };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var boost in entities)
        {
            var its = boost.temporaryUpgrade;
            if (
                !contexts.brisquell.SpendCurrency(
                    boost.upgradeCost.Type,
                    $"boosts_item_{its.Value}_chance{its.Chance}",
                    "",
                    boost.upgradeCost.Value,
                    boostDescription: its.Description
                )
            )
                continue;
            boost.isActive = true;
            boost.RemoveUpgradeCost();
            boost.isAffordable = false;
        }
    }
}
