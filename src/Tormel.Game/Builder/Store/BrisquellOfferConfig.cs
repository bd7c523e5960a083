namespace Tormel.Game.Builder.Store;

/// <summary>Offers for gems, and when they come.</summary>
[Config("BrisquellOffer")]
public interface IBrisquellOfferConfig
{
    [Remote]
    bool DoubleWorkerEnabled { get; }

    /// <summary>First level with the offer of a second worker.</summary>
    [Remote]
    int DoubleWorkerUnlockLevel { get; }

    /// <summary>First level on which offers open by themselves.</summary>
    int StoreOfferPopupUnlockLevel { get; }

    /// <summary>Evolutions until the next one.</summary>
    int StoreOfferPopupFrequency { get; }

    /// <summary>First level with gems for every day.</summary>
    int ThirtyDaysHardCurrencyPackOfferUnlockLevel { get; }
    int ThirtyDaysHardCurrencyPackTotalOfferDays { get; }

    /// <summary>Gems a day.</summary>
    int ThirtyDaysHardCurrencyPackRewardAmount { get; }

    /// <summary>First level with a worker who stays.</summary>
    int PermanentWorkerUnlockLevel { get; }

    /// <summary>Seconds that he takes for a cell.</summary>
    float PermanentWorkerMoveSpeed { get; }

    /// <summary>Seconds from one job to the next.</summary>
    float PermanentWorkerTickSpeed { get; }

    /// <summary>The cell where he waits.</summary>
    Vector2Int PermanentWorkerHomeLocation { get; }
}
