namespace Tormel.Game.Builder.Upgrades;

sealed class SaveTemporaryUpgradesSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.AllOf(BrisquellMatcher.TemporaryUpgrade, BrisquellMatcher.Active).Added()
    )
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasTemporaryUpgrade: true, isActive: true };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var boost in entities)
            TemporaryUpgradesFeature.Bought[boost.temporaryUpgrade.Value] = 1;
    }
}
