namespace Tormel.Game.Builder.Upgrades;

/// <summary>The five upgrades that stay, in the order of the store.</summary>
[Config("BrisquellUpgrades")]
public interface IBrisquellUpgradesConfig
{
    UpgradeData[] Upgrades { get; }
}

/// <param name="Key">The saved key of its level.</param>
public sealed record UpgradeData(UpgradeType Type, string Key, UpgradeConfig UpgradeConfig);
