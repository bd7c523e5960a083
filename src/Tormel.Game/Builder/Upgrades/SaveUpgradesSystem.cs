namespace Tormel.Game.Builder.Upgrades;

sealed class SaveUpgradesSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.UpgradeLevel.Added())
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasUpgradeType: true, hasUpgradeLevel: true };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var upgrade in entities)
            Host.Current.Store.SetInt(
                UpgradesService.ConfigOf(upgrade.upgradeType.Value).Key,
                upgrade.upgradeLevel.Value
            );
    }
}
