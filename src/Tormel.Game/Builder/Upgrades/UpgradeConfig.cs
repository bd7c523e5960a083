using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>The levels of an upgrade. The first one is what everybody has; its price leads to the second.</summary>
[Kinds(
    typeof(AutomationUpgradeConfig),
    typeof(BankUpgradeConfig),
    typeof(CityHallUpgradeConfig),
    typeof(MarketingUpgradeConfig),
    typeof(WarehouseUpgradeConfig)
)]
public abstract record UpgradeConfig(string Name, string Description);

/// <summary>A held thing is tapped faster.</summary>
public sealed record AutomationUpgradeConfig(
    string Name,
    string Description,
    IReadOnlyList<AutomationUpgradeLevel> Levels
) : UpgradeConfig(Name, Description);

public sealed record AutomationUpgradeLevel(Price Cost, float TapFrequencyDivider = 1);

/// <summary>Full stacks drop coins and gems. Chances run from 0 to 1; rewards are whole numbers of any length.</summary>
public sealed record BankUpgradeConfig(
    string Name,
    string Description,
    IReadOnlyList<BankUpgradeLevel> Levels
) : UpgradeConfig(Name, Description);

public sealed record BankUpgradeLevel(
    Price Cost,
    float ChanceForSoftCurrency,
    string SoftCurrencyReward,
    float ChanceForHardCurrency,
    string HardCurrencyReward
);

/// <summary>Full stacks bring more experience now and then.</summary>
public sealed record CityHallUpgradeConfig(
    string Name,
    string Description,
    IReadOnlyList<CityHallUpgradeLevel> Levels
) : UpgradeConfig(Name, Description);

public sealed record CityHallUpgradeLevel(Price Cost, float Chance, int Multiplier);

/// <summary>Helpers stay longer.</summary>
public sealed record MarketingUpgradeConfig(
    string Name,
    string Description,
    IReadOnlyList<MarketingUpgradeLevel> Levels
) : UpgradeConfig(Name, Description);

public sealed record MarketingUpgradeLevel(Price Cost, float BoostDurationMultiplier = 1);

/// <summary>Objects of a type give better things now and then.</summary>
/// <param name="AffectedType">The type of the objects that give.</param>
public sealed record WarehouseUpgradeConfig(
    string Name,
    string Description,
    string AffectedType,
    IReadOnlyList<WarehouseUpgradeLevel> Levels
) : UpgradeConfig(Name, Description);

/// <param name="Level">How many levels higher the thing is.</param>
public sealed record WarehouseUpgradeLevel(Price Cost, float Chance, int Level);
