using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>Marks whatever the player could pay for now: upgrades, boosts of the board and camps.</summary>
sealed class UpgradeAffordableSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<BrisquellEntity> priced = contexts.brisquell.GetGroup(
        BrisquellMatcher.UpgradeCost
    );

    public void Execute()
    {
        foreach (var entity in priced)
            entity.isAffordable = contexts.brisquell.CanAfford(
                entity.upgradeCost.Type,
                entity.upgradeCost.Value
            );
    }
}
