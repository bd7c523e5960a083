/*
 * Decides whether a press of the crate button brings a surprise crate, and keeps the count that
 * leads to it. SpawnButtonPress asks IsRvSpawn before it creates the crate and calls AdjustSpawn
 * afterwards. The counter itself first comes from InitializePremiumCrateSystem.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Crates;

/// <summary>Surprise crates, which are opened with a short break. The crate button brings one now and then.</summary>
public static class RvCrateService
{
    static SpawnChestsConfig Config => Configs.BrisquellRewardedVideos.SpawnChests;

    public static bool IsRvSpawn(Contexts contexts)
    {
        var builder = contexts.brisquell;
        // A counter of 3 lets three ordinary crates pass, and the fourth press may bring the
        // surprise. If another condition fails then, the count goes on below zero, and the crate
        // comes at the first press that meets them all.
        return !AdService.Instance.RewardedVideosDisabled
            && builder is { hasPremiumCrateCounter: true, premiumCrateCounter.Value: <= 0 }
            && builder.currentSpawnChestOptions.Rv.Length > 0
            && !SpecialCrates.IsAnyThere(contexts, Config.Prefix)
            && GridService.IsEnoughTilesEmptyForPremiumUnlockable(
                builder,
                Configs.Brisquell.MinRequiredEmptyTileAmountForCrateSpawn
            );
    }

    /// <summary>The crate button has brought a crate.</summary>
    public static void AdjustSpawn(Contexts contexts, BrisquellEntity crate, bool spawnedRv)
    {
        var builder = contexts.brisquell;
        if (spawnedRv)
        {
            crate.AddPremiumCrate(contexts.TotalSeconds + Config.PremiumCrateDuration);
            builder.ReplacePremiumCrateCounter(SpecialCrates.Draw(Config.StandardRangeToPremium));
        }
        else if (builder.hasPremiumCrateCounter)
            builder.ReplacePremiumCrateCounter(builder.premiumCrateCounter.Value - 1);
    }
}
