using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Level;
using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Boosts;

/// <summary>What a designer says of a booster, whatever it does.</summary>
[Kinds(
    typeof(CoinBooster),
    typeof(XpMultiplierChanceBooster),
    typeof(BetterResourceSpawnChanceBooster)
)]
public abstract record GenericBoosterData : IGenericBoostConfig
{
    public required string Id { get; init; }
    public required int UnlockLevel { get; init; }
    public required int Cost { get; init; }
    public required int DurationSeconds { get; init; }
    public required string TitleLoca { get; init; }
    public required string OfferPopupBanner { get; init; }
    public required int TriggerCountForOfferInitial { get; init; }
    public required int TriggerCountForOffer { get; init; }

    public abstract Matcher<BrisquellEntity> OfferTriggerMatcher { get; }

    public virtual bool OfferTriggerFilter(BrisquellEntity entity) => true;

    public abstract string GetDescription();

    public abstract bool Available(Contexts contexts);

    public virtual void Activate(Contexts contexts) { }
}

/// <summary>Coins at once, for who has few.</summary>
public sealed record CoinBooster : GenericBoosterData
{
    public required int CoinRewardAmount { get; init; }

    /// <summary>Whoever has this many needs none.</summary>
    public required int CoinThresholdForOffer { get; init; }

    public override Matcher<BrisquellEntity> OfferTriggerMatcher => BrisquellMatcher.Currency;

    public override string GetDescription() =>
        Localization.Current.BrisquellGenericBoosterCoinDescription(Kit.Grouped(CoinRewardAmount));

    public override bool Available(Contexts contexts) =>
        !contexts.brisquell.CanAfford(BrisquellCurrencyType.SoftCurrency, CoinThresholdForOffer);

    public override void Activate(Contexts contexts) =>
        contexts.brisquell.Hand(
            BrisquellCurrencyType.SoftCurrency,
            "booster",
            "",
            CoinRewardAmount
        );
}

/// <summary>Full stacks bring more experience more often.</summary>
public sealed record XpMultiplierChanceBooster : GenericBoosterData
{
    /// <summary>The chance grows by this share of itself.</summary>
    public required float BoostFactor { get; init; }

    public override Matcher<BrisquellEntity> OfferTriggerMatcher => BrisquellMatcher.Evolved;

    public override string GetDescription() =>
        Localization.Current.BrisquellGenericBoosterXpMultiplierChanceDescription(
            ConversionUtils.ToPercent(BoostFactor)
        );

    public override bool Available(Contexts contexts) => PlayerLevelService.CanGainXp(contexts);
}

/// <summary>Crates hold better things more often.</summary>
public sealed record BetterResourceSpawnChanceBooster : GenericBoosterData
{
    /// <summary>The chance grows by this share of itself.</summary>
    public required float BoostFactor { get; init; }

    public override Matcher<BrisquellEntity> OfferTriggerMatcher =>
        BrisquellMatcher.ActivatedBoardObject;

    public override bool OfferTriggerFilter(BrisquellEntity entity) =>
        entity.hasObjectId
        && entity.objectId.Value.StartsWith("crate", StringComparison.OrdinalIgnoreCase);

    public override string GetDescription() =>
        Localization.KeyBrisquellGenericBoosterHigherLevelResourceSpawnChanceDescription;

    public override bool Available(Contexts contexts) =>
        WarehouseService.CanCratesBeBetter(contexts.brisquell);
}
