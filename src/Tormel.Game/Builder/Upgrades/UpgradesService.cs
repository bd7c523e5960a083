namespace Tormel.Game.Builder.Upgrades;

public static class UpgradesService
{
    public static UpgradeData ConfigOf(UpgradeType type) =>
        Configs.BrisquellUpgrades.Upgrades.First(upgrade => upgrade.Type == type);

    /// <summary>Puts an upgrade back to its first level, with its price and what it does.</summary>
    public static void Reset(Contexts contexts, UpgradeType type)
    {
        if (contexts.brisquell.GetEntityWithUpgradeType(type) is { } upgrade)
            SetLevel(contexts, upgrade, 0);
    }

    public static void SetLevel(Contexts contexts, BrisquellEntity upgrade, int level)
    {
        var config = ConfigOf(upgrade.upgradeType.Value).UpgradeConfig;
        var cost = config.GetUpgradeCost(level);
        upgrade.isUpgradeMaxed = level >= config.MaxLevel;
        upgrade.ReplaceUpgradeLevel(level);
        upgrade.ReplaceUpgradeCost(cost.Type, cost.Value);
        config.ReplaceComponent(contexts, level);
    }
}
