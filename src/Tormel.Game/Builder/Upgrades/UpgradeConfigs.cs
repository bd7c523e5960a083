using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>A held thing is tapped faster.</summary>
public sealed record AutomationUpgradeConfig(
    string Name,
    string Icon,
    IReadOnlyList<AutomationUpgradeLevel> Levels
) : UpgradeConfig<AutomationUpgradeLevel>(Name, Icon, Levels)
{
    protected override void Apply(BrisquellContext builder, AutomationUpgradeLevel level) =>
        builder.ReplaceTapFrequencyDivider(level.TapFrequencyDivider);

    protected override string Describe(AutomationUpgradeLevel level) =>
        Localization.Current.BuilderUpgradeHandsText(
            ConversionUtils.ToPercent(level.TapFrequencyDivider - 1)
        );
}

public sealed record AutomationUpgradeLevel(Price Cost, float TapFrequencyDivider = 1)
    : UpgradeLevel(Cost);

/// <summary>Full stacks drop coins and gems.</summary>
public sealed record BankUpgradeConfig(
    string Name,
    string Icon,
    IReadOnlyList<BankUpgradeLevel> Levels
) : UpgradeConfig<BankUpgradeLevel>(Name, Icon, Levels)
{
    protected override void Apply(BrisquellContext builder, BankUpgradeLevel level) =>
        builder.ReplaceEvolutionCurrencyDrop(
            level.ChanceForSoftCurrency,
            level.ChanceForHardCurrency,
            level.SoftCurrencyReward.AsBigInt(),
            level.HardCurrencyReward.AsBigInt()
        );

    protected override string Describe(BankUpgradeLevel level) =>
        level.ChanceForHardCurrency > 0
            ? Localization.Current.BuilderUpgradeBankText(
                ConversionUtils.ToPercent(level.ChanceForSoftCurrency),
                ConversionUtils.ToAA(level.SoftCurrencyReward.AsBigInt()),
                ConversionUtils.ToPercent(level.ChanceForHardCurrency)
            )
            : Localization.Current.BuilderUpgradeBankCoinsText(
                ConversionUtils.ToPercent(level.ChanceForSoftCurrency),
                ConversionUtils.ToAA(level.SoftCurrencyReward.AsBigInt())
            );
}

/// <summary>Chances run from 0 to 1; rewards are whole numbers of any length.</summary>
public sealed record BankUpgradeLevel(
    Price Cost,
    float ChanceForSoftCurrency,
    string SoftCurrencyReward,
    float ChanceForHardCurrency,
    string HardCurrencyReward
) : UpgradeLevel(Cost);

/// <summary>Full stacks bring more experience now and then.</summary>
public sealed record CityHallUpgradeConfig(
    string Name,
    string Icon,
    IReadOnlyList<CityHallUpgradeLevel> Levels
) : UpgradeConfig<CityHallUpgradeLevel>(Name, Icon, Levels)
{
    protected override void Apply(BrisquellContext builder, CityHallUpgradeLevel level) =>
        builder.ReplaceEvolutionXpMultiplier(level.Chance, level.Multiplier);

    protected override string Describe(CityHallUpgradeLevel level) =>
        Localization.Current.BuilderUpgradeSchoolText(
            ConversionUtils.ToPercent(level.Chance),
            $"{level.Multiplier}"
        );
}

public sealed record CityHallUpgradeLevel(Price Cost, float Chance, int Multiplier)
    : UpgradeLevel(Cost);

/// <summary>Helpers stay longer.</summary>
public sealed record MarketingUpgradeConfig(
    string Name,
    string Icon,
    IReadOnlyList<MarketingUpgradeLevel> Levels
) : UpgradeConfig<MarketingUpgradeLevel>(Name, Icon, Levels)
{
    protected override void Apply(BrisquellContext builder, MarketingUpgradeLevel level) =>
        builder.ReplaceBoostDurationMultiplier(level.BoostDurationMultiplier);

    protected override string Describe(MarketingUpgradeLevel level) =>
        Localization.Current.BuilderUpgradePostText(
            ConversionUtils.ToPercent(level.BoostDurationMultiplier - 1)
        );
}

public sealed record MarketingUpgradeLevel(Price Cost, float BoostDurationMultiplier = 1)
    : UpgradeLevel(Cost);

/// <summary>Objects of a type give better things now and then.</summary>
/// <param name="AffectedType">The type of the objects that give.</param>
public sealed record WarehouseUpgradeConfig(
    string Name,
    string Icon,
    string AffectedType,
    IReadOnlyList<WarehouseUpgradeLevel> Levels
) : UpgradeConfig<WarehouseUpgradeLevel>(Name, Icon, Levels)
{
    protected override void Apply(BrisquellContext builder, WarehouseUpgradeLevel level) =>
        builder.ReplaceHigherLevelSpawnChance(level.Chance, level.Level, AffectedType);

    protected override string Describe(WarehouseUpgradeLevel level) =>
        Localization.Current.BuilderUpgradeWarehouseText(
            ConversionUtils.ToPercent(level.Chance),
            $"{level.Level}"
        );
}

/// <param name="Level">The level that such a thing has.</param>
public sealed record WarehouseUpgradeLevel(Price Cost, float Chance, int Level)
    : UpgradeLevel(Cost);
