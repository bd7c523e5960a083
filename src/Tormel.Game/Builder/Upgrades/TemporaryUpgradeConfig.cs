using System.Globalization;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>An upgrade that works on one board only. Chances run from 0 to 1.</summary>
[Kinds(
    typeof(ChanceToDoubleStackUpgradeConfig),
    typeof(ChanceToGetFreeDupeUpgradeConfig),
    typeof(ChanceToMultiplyXpGainUpgradeConfig),
    typeof(IncreasedSoftCurrencyGainUpgradeConfig),
    typeof(IncreasedSpawnChanceUpgradeConfig)
)]
public abstract record TemporaryUpgradeConfig
{
    /// <summary>Names the upgrade everywhere.</summary>
    public required string SaveKey { get; init; }
    public string Description { get; init; } = "";
    public BrisquellCurrencyType Currency { get; init; }

    /// <summary>A whole number of any length.</summary>
    public string Cost { get; init; } = "0";

    public BigInteger GetCost() => BigInteger.Parse(Cost, CultureInfo.InvariantCulture);
}

/// <summary>Two stacks that join have one more now and then.</summary>
public sealed record ChanceToDoubleStackUpgradeConfig(string ObjectId, float Chance)
    : TemporaryUpgradeConfig;

/// <summary>A full stack leads to two of the next thing now and then.</summary>
public sealed record ChanceToGetFreeDupeUpgradeConfig(string ObjectId, float Chance)
    : TemporaryUpgradeConfig;

public sealed record ChanceToMultiplyXpGainUpgradeConfig(string ObjectId, float Chance)
    : TemporaryUpgradeConfig;

/// <summary>Buildings earn more.</summary>
public sealed record IncreasedSoftCurrencyGainUpgradeConfig(float Multiplier)
    : TemporaryUpgradeConfig;

/// <summary>An object that gives things gives this one instead now and then.</summary>
public sealed record IncreasedSpawnChanceUpgradeConfig(
    string ResourceNode,
    string ObjectId,
    float Chance
) : TemporaryUpgradeConfig;
