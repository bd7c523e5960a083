using System.Globalization;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Level;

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

    /// <summary>For the event log; the player reads <see cref="GetText"/>.</summary>
    public string Description { get; init; } = "";
    public BrisquellCurrencyType Currency { get; init; }

    /// <summary>A whole number of any length.</summary>
    public string Cost { get; init; } = "0";

    public BigInteger GetCost() => BigInteger.Parse(Cost, CultureInfo.InvariantCulture);

    /// <summary>Its sign in the store.</summary>
    public abstract string GetIconPath();

    /// <summary>What it is about and what it does, in the player's language.</summary>
    public abstract (string Title, string Text) GetText(Contexts contexts);

    /// <summary>The thing that it is about, if there is one.</summary>
    public virtual string? GetThing(Contexts contexts) => null;

    public virtual bool IsVisible => true;

    /// <summary>It would do something now.</summary>
    public virtual bool IsUseful(Contexts contexts) => true;

    /// <summary>For the event log: a share, or 100 for what always works.</summary>
    public virtual string ChanceText => "100";

    protected static string NameOf(Contexts contexts, string objectId) =>
        Localization.Current[contexts.brisquell.configMap.BoardObjectConfigs[objectId].Name];
}

/// <summary>What happens to one kind of thing now and then.</summary>
public abstract record ChanceUpgradeConfig(string ObjectId, float Chance) : TemporaryUpgradeConfig
{
    public sealed override string ChanceText => Chance.ToString(CultureInfo.InvariantCulture);

    public override string? GetThing(Contexts contexts) => ObjectId;
}

/// <summary>Two stacks that join have one more.</summary>
public sealed record ChanceToDoubleStackUpgradeConfig(string ObjectId, float Chance)
    : ChanceUpgradeConfig(ObjectId, Chance)
{
    public override string GetIconPath() => Configs.BrisquellEffects.DoubleStackSprite;

    public override (string Title, string Text) GetText(Contexts contexts) =>
        (
            NameOf(contexts, ObjectId),
            Localization.Current.BuilderBoostStack(ConversionUtils.ToPercent(Chance))
        );
}

/// <summary>A full stack leads to two of the next thing.</summary>
public sealed record ChanceToGetFreeDupeUpgradeConfig(string ObjectId, float Chance)
    : ChanceUpgradeConfig(ObjectId, Chance)
{
    public override string GetIconPath() => Configs.BrisquellEffects.FreeDupeSprite;

    public override string? GetThing(Contexts contexts) =>
        contexts.brisquell.configMap.MergeConfigs[ObjectId].EvolutionId;

    public override (string Title, string Text) GetText(Contexts contexts) =>
        (
            NameOf(contexts, GetThing(contexts)!),
            Localization.Current.BuilderBoostCopy(ConversionUtils.ToPercent(Chance))
        );
}

public sealed record ChanceToMultiplyXpGainUpgradeConfig(string ObjectId, float Chance)
    : ChanceUpgradeConfig(ObjectId, Chance)
{
    public override bool IsUseful(Contexts contexts) => PlayerLevelService.CanGainXp(contexts);

    public override string GetIconPath() => Configs.BrisquellEffects.XpMultiplierSprite;

    public override (string Title, string Text) GetText(Contexts contexts) =>
        (
            NameOf(contexts, ObjectId),
            Localization.Current.BuilderBoostExperience(ConversionUtils.ToPercent(Chance))
        );
}

/// <summary>Buildings earn more. Only the usual rules have it.</summary>
public sealed record IncreasedSoftCurrencyGainUpgradeConfig(float Multiplier)
    : TemporaryUpgradeConfig
{
    public override bool IsVisible => Configs.BrisquellBalancingTest.Version == 0;

    public override string GetIconPath() => Configs.BrisquellEffects.CoinMultiplierSprite;

    public override (string Title, string Text) GetText(Contexts contexts) =>
        (
            Localization.KeyBuilderBoostHouses,
            Localization.Current.BuilderBoostCoins(ConversionUtils.ToPercent(Multiplier - 1))
        );
}

/// <summary>An object that gives things gives this one instead now and then.</summary>
public sealed record IncreasedSpawnChanceUpgradeConfig(
    string ResourceNode,
    string ObjectId,
    float Chance
) : TemporaryUpgradeConfig
{
    public override string GetIconPath() => Configs.BrisquellEffects.SpawnChanceSprite;

    public override string? GetThing(Contexts contexts) => ObjectId;

    public override (string Title, string Text) GetText(Contexts contexts) =>
        (
            NameOf(contexts, ObjectId),
            Localization.Current.BuilderBoostLoot(
                NameOf(contexts, ResourceNode),
                ConversionUtils.ToPercent(Chance)
            )
        );
}
