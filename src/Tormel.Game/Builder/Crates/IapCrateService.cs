/*
 * Decides when a gem crate comes out of another crate, and sells it. Tick lowers a shared count
 * for each item taken from a crate that could bring one; IsNextSpawn turns true at 0, and Reset
 * draws a new interval. The count lives in the context, where IapCrateFeature saves it.
 * TryPurchase takes the gems and hands the crate over to SpecialCrates.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Objects;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Crates;

/// <summary>Crates that are opened for gems. One comes out of another crate now and then, and goes unless it is bought.</summary>
public static class IapCrateService
{
    static SpawnIapCratesConfig Config => Configs.Brisquell.IapCrates;

    public static bool IsFeatureUnlocked(Contexts contexts) =>
        contexts.brisquell.playerLevel.Value >= Config.UnlockLevel;

    /// <summary>It is time for one, and this crate can bring it.</summary>
    public static bool IsNextSpawn(Contexts contexts, string spawnerId) =>
        contexts.brisquell.spawnsUntilIapCrate.Value <= 0 && CanSpawn(contexts, spawnerId);

    /// <summary>
    /// All must hold: a spawner type that isn't excluded, a gem crate set as the next option, none
    /// with this prefix there yet, and enough empty tiles.
    /// </summary>
    public static bool CanSpawn(Contexts contexts, string spawnerId)
    {
        var builder = contexts.brisquell;
        var type = builder.configMap.BoardObjectConfigs[spawnerId].Type;
        return !builder.configMap.TypesThatDoNotSpawnIapCrates.Contains(type)
            && builder.currentSpawnChestOptions.Iap.Length > 0
            && !SpecialCrates.IsAnyThere(contexts, Config.Prefix)
            && GridService.IsEnoughTilesEmptyForPremiumUnlockable(
                builder,
                Configs.Brisquell.MinRequiredEmptyTileAmountForCrateSpawn
            );
    }

    /// <summary>
    /// The Iap option must be a known id, or the lookup throws; check CanSpawn first, which refuses
    /// a blank one.
    /// </summary>
    public static BoardObjectConfig GetNextCrate(Contexts contexts) =>
        contexts.brisquell.configMap.BoardObjectConfigs[
            contexts.brisquell.currentSpawnChestOptions.Iap
        ];

    /// <summary>Something was taken out of a crate.</summary>
    public static void Tick(Contexts contexts, string spawnerId)
    {
        // The count stands still while no crate could come, for instance on a crowded board. It
        // can pass below 0 if ticks go on after it is due, which is why IsNextSpawn tests for 0 or
        // less.
        if (CanSpawn(contexts, spawnerId))
            contexts.brisquell.ReplaceSpawnsUntilIapCrate(
                contexts.brisquell.spawnsUntilIapCrate.Value - 1
            );
    }

    /// <summary>
    /// Draws from StandardInterval; InitialInterval serves a player without a saved count.
    /// </summary>
    public static void Reset(Contexts contexts) =>
        contexts.brisquell.ReplaceSpawnsUntilIapCrate(SpecialCrates.Draw(Config.StandardInterval));

    /// <summary>Without enough gems the store opens instead.</summary>
    public static bool TryPurchase(Contexts contexts, BrisquellEntity crate)
    {
        // SpendCurrency returns false when the gems don't suffice, and the crate then stays as it
        // is.
        var isPaid = contexts.brisquell.SpendCurrency(
            BrisquellCurrencyType.HardCurrency,
            "board_open_crate",
            "items_chest",
            Config.Cost
        );
        if (isPaid)
            SpecialCrates.Grant(crate);
        else
            StoreNavigation.Open(contexts, StoreUiTab.Offers);
        return isPaid;
    }
}
