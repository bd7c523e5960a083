namespace Tormel.Game.Builder.Boosts;

/// <summary>What a designer says of a booster, whatever it does.</summary>
[Kinds(
    typeof(CoinBooster),
    typeof(XpMultiplierChanceBooster),
    typeof(BetterResourceSpawnChanceBooster)
)]
public abstract record GenericBoosterData
{
    /// <summary>Also names it in saved keys and events.</summary>
    public required string Id { get; init; }

    /// <summary>First level of the builder that has it.</summary>
    public required int UnlockLevel { get; init; }

    /// <summary>In gems.</summary>
    public required int Cost { get; init; }

    /// <summary>0 = it works once.</summary>
    public required int DurationSeconds { get; init; }
    public required string TitleLoca { get; init; }
    public required string OfferPopupBanner { get; init; }

    /// <summary>What it waits for must happen so often before the first offer, then before each further one.</summary>
    public required int TriggerCountForOfferInitial { get; init; }
    public required int TriggerCountForOffer { get; init; }
}

/// <summary>Coins at once, for who has few.</summary>
public sealed record CoinBooster : GenericBoosterData
{
    public required int CoinRewardAmount { get; init; }

    /// <summary>Whoever has this many needs none.</summary>
    public required int CoinThresholdForOffer { get; init; }
}

/// <summary>Full stacks bring more experience more often.</summary>
public sealed record XpMultiplierChanceBooster : GenericBoosterData
{
    /// <summary>The chance grows by this share of itself.</summary>
    public required float BoostFactor { get; init; }
}

/// <summary>Crates hold better things more often.</summary>
public sealed record BetterResourceSpawnChanceBooster : GenericBoosterData
{
    /// <summary>The chance grows by this share of itself.</summary>
    public required float BoostFactor { get; init; }
}
