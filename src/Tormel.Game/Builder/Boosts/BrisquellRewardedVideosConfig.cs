using Tormel.Game.Builder.Crates;

namespace Tormel.Game.Builder.Boosts;

/// <summary>What breaks bring in the builder.</summary>
[Config("BrisquellRewardedVideos")]
public interface IBrisquellRewardedVideosConfig
{
    /// <summary>Crates that are opened with a break.</summary>
    SpawnChestsConfig SpawnChests { get; }

    /// <summary>Breaks a day that bring gems.</summary>
    int RewardedVideoDailyLimitForHardCurrency { get; }

    /// <summary>Gems for one.</summary>
    int RewardedVideoHardCurrencyAmount { get; }

    /// <summary>Helpers can be had for gems too.</summary>
    bool BoosterPurchaseByHardCurrencyEnabled { get; }

    /// <summary>First level on which buildings can be hurried.</summary>
    int IdleSpeedUpUnlockLevel { get; }

    /// <summary>Times that coins come in until it is offered again.</summary>
    int IdleSpeedUpOfferFrequency { get; }

    /// <summary>Times until the first offer.</summary>
    int IdleSpeedUpOfferInitialFrequency { get; }

    /// <summary>Share of the wait that is left; new waits are shorter by as much.</summary>
    float IdleSpeedUpAmount { get; }

    /// <summary>Seconds that it lasts.</summary>
    int IdleSpeedUpDuration { get; }

    /// <summary>Gems for it.</summary>
    int IdlePurchasePrice { get; }

    /// <summary>First level with a worker for a while.</summary>
    int ActivateWorkersUnlockLevel { get; }

    /// <summary>Seconds that he stays.</summary>
    int ActivateWorkersDuration { get; }

    /// <summary>Seconds that can be stored.</summary>
    int ActivateWorkersMaxDuration { get; }

    /// <summary>Evolutions until he is offered again.</summary>
    int ActivateWorkerOfferFrequency { get; }

    /// <summary>Evolutions until the first offer.</summary>
    int ActivateWorkerOfferInitialFrequency { get; }

    /// <summary>Seconds from one job to the next.</summary>
    float ActivateWorkersActionDuration { get; }

    /// <summary>Seconds that he takes for a cell.</summary>
    float ActivatedWorkerTimePerPoint { get; }

    /// <summary>Gems for him.</summary>
    int WorkersPurchasePrice { get; }
    bool FirstActivationFree { get; }

    /// <summary>Things can come out twice for a while.</summary>
    [Remote]
    bool DuplicatorEnabled { get; }

    /// <summary>First level with that.</summary>
    int DuplicatorUnlockLevel { get; }

    /// <summary>Evolutions until it is offered again.</summary>
    int DuplicatorOfferFrequency { get; }

    /// <summary>Evolutions until the first offer.</summary>
    int DuplicatorOfferInitialFrequency { get; }

    /// <summary>Seconds that it lasts.</summary>
    int DuplicatorDuration { get; }

    /// <summary>Seconds until it can be asked again.</summary>
    int DuplicatorRest { get; }

    /// <summary>Gems for it.</summary>
    int DuplicatorPrice { get; }

    bool ArePremiumChestsUnlocked(int level) => level >= SpawnChests.PremiumChestUnlockLevel;

    bool IsIdleSpeedUpUnlocked(int level) => level >= IdleSpeedUpUnlockLevel;

    bool IsActivateWorkersUnlocked(int level) => level >= ActivateWorkersUnlockLevel;

    bool IsDuplicatorUnlocked(int level) => DuplicatorEnabled && level >= DuplicatorUnlockLevel;
}
