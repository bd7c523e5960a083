using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>The player pays for the next level of an upgrade.</summary>
sealed class HandleUpgradeSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.RequestUpgrade.Added())
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity is { isRequestUpgrade: true, isUpgradeMaxed: false, hasUpgradeType: true };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var upgrade in entities)
        {
            var (type, level) = (upgrade.upgradeType.Value, upgrade.upgradeLevel.Value);
            if (
                !contexts.brisquell.SpendCurrency(
                    upgrade.upgradeCost.Type,
                    $"city_{type}_lvl{level}",
                    "",
                    upgrade.upgradeCost.Value
                )
            )
                continue;
            UpgradesService.SetLevel(contexts, upgrade, level + 1);
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
            Tracking.Instance.TrackTierUpgrade($"{type}", level);
        }
    }
}
