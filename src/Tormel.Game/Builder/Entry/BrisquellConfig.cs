using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Dupes;
using Tormel.Game.Builder.Trader;
using Tormel.Game.Builder.Tutorial;

namespace Tormel.Game.Builder.Entry;

/// <summary>
/// What belongs to the builder as a whole. Its levels are the player's levels there, not those of the main
/// track.
/// </summary>
[Config("Brisquell")]
public interface IBrisquellConfig
{
    /// <summary>Closed areas that show the level they open on.</summary>
    int DisplayedLockedAreaLevels { get; }

    /// <summary>First level with the journal.</summary>
    int DiscoveryMenuUnlockLevel { get; }

    /// <summary>First level with the store.</summary>
    int ShopMenuUnlockLevel { get; }

    /// <summary>First level on which things can be thrown away.</summary>
    int ObjectDeletionUnlockLevel { get; }

    /// <summary>Free tiles that a special crate needs.</summary>
    int MinRequiredEmptyTileAmountForCrateSpawn { get; }

    /// <summary>Gems for the last thing of a chain; 0 = none.</summary>
    int EvolutionToHouseReward { get; }

    /// <summary>Seconds of work that a camp stores.</summary>
    int CampCollectDurationSeconds { get; }

    /// <summary>Seconds until it can be emptied again.</summary>
    int CampCollectCooldownSeconds { get; }

    /// <summary>Coins for a press of the crate button.</summary>
    int SoftCurrencyPerSpawn { get; }

    /// <summary>Seconds until a point of stamina is back.</summary>
    int SecondsPerStamina { get; }

    /// <summary>Stamina for a break or for gems.</summary>
    int StaminaPerVideo { get; }

    /// <summary>Stamina for a press of the crate button on an event's board.</summary>
    int StaminaPerSpawn { get; }

    /// <summary>Gems for a refill.</summary>
    int StaminaHardCurrencyCost { get; }
    int MaxStaminaAmount { get; }

    /// <summary>Tickets save the player a break.</summary>
    bool TicketFeatureEnabled { get; }

    /// <summary>Without effect: the two offers below have levels of their own.</summary>
    int TicketFeatureUnlockLevel { get; }

    /// <summary>As many as that.</summary>
    int InitialOfferTicketAmount { get; }

    /// <summary>The level of the one ticket offer.</summary>
    int OneTimeOfferUnlockLevel { get; }

    /// <summary>The level on which the free tickets come by themselves.</summary>
    int FirstTimeOfferUnlockLevel { get; }
    IReadOnlyList<CurrencyConfig> Currencies { get; }

    /// <summary>Copies of a thing that come after it.</summary>
    SpawnDupesConfig Dupes { get; }

    /// <summary>How high raised tiles look.</summary>
    float ElevationFactorForTiles { get; }

    /// <summary>Crates that are opened for gems.</summary>
    SpawnIapCratesConfig IapCrates { get; }

    /// <summary>Gems for a starred level of a building.</summary>
    int IdleUpgradeHcReward { get; }

    /// <summary>Without effect: there are no adverts to get rid of.</summary>
    bool NoAdsOfferEnabled { get; }

    /// <summary>First level on which it says thank you; 0 = never.</summary>
    int RatePopupLevelStart { get; }
    int RatePopupLevelInterval { get; }

    /// <summary>Experience for each level; the list must reach above the last closed area.</summary>
    IReadOnlyList<int> LevelXpThresholds { get; }

    /// <summary>What a thing of each level brings in a trade.</summary>
    IReadOnlyList<TradeItemLevelConfig> TradeItemLevels { get; }

    /// <summary>Experience for a finished trade besides.</summary>
    int BaseTradeXpReward { get; }

    /// <summary>Points of the event for it.</summary>
    int BaseTradePtReward { get; }

    /// <summary>The first lessons, in their order.</summary>
    IReadOnlyList<TutorialStateDefinition> TutorialStateDefinitions { get; }
    IReadOnlyList<TutorialPopupDefinition> TutorialPopups { get; }

    /// <summary>Experience that a level asks for; beyond the list it is as much as the last one.</summary>
    int GetXpRequiredToLevelUp(int level) =>
        LevelXpThresholds[Math.Clamp(level - 1, 0, LevelXpThresholds.Count - 1)];

    bool IsMaxLevel(int level) => level >= LevelXpThresholds.Count;
}
