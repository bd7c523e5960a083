using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Crates;

/// <summary>How long a special crate waits to be opened.</summary>
static class CrateTimer
{
    /// <returns>Seconds left and seconds in all; false for a crate like any other.</returns>
    public static bool TryGet(Contexts contexts, BrisquellEntity crate, out int left, out int all)
    {
        var end =
            crate.hasIapCrate ? crate.iapCrate.ExpirationTime
            : crate.hasPremiumCrate ? crate.premiumCrate.ExpirationTime
            : 0;
        left = (int)Math.Max(0, end - contexts.TotalSeconds);
        all =
            crate.hasIapCrate ? Configs.Brisquell.IapCrates.Duration
            : crate.hasPremiumCrate
                ? Configs.BrisquellRewardedVideos.SpawnChests.PremiumCrateDuration
            : 0;
        return end > 0;
    }
}
