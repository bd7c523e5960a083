/*
 * Starts the countdown to the first surprise crate: a change of the player level triggers the
 * check, and RvCrateService later lowers the counter and draws it anew.
 */
namespace Tormel.Game.Builder.Crates;

/// <summary>From a level on, presses of the crate button lead to surprise crates.</summary>
sealed class InitializePremiumCrateSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerLevel.Added()
    )
{
    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        var config = Configs.BrisquellRewardedVideos;
        // A counter that exists already is left alone, so that a further level doesn't restart the
        // countdown.
        if (
            !builder.hasPremiumCrateCounter
            && config.ArePremiumChestsUnlocked(builder.playerLevel.Value)
        )
            builder.ReplacePremiumCrateCounter(
                SpecialCrates.Draw(config.SpawnChests.InitialRangeToPremium)
            );
    }
}
