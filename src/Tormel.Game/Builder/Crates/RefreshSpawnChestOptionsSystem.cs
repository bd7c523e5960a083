/*
 * Keeps the builder's currentSpawnChestOptions in step with the player level, the loaded board and
 * the event points. The board's crate table gives the weights, and two unlock checks decide on the
 * special crates. SpawnButtonPress draws from the result at the next press.
 */
using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Crates;

/// <summary>The further the player is, the better the crates.</summary>
sealed class RefreshSpawnChestOptionsSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerLevel.Added(),
        BrisquellMatcher.LoadedBoard.Added(),
        BrisquellMatcher.PlayerEventPoints.Added()
    )
{
    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        // With steps from 1, 5 and 10, a standing of 7 picks the one from 5. Without a board, a
        // crate table or a step, the former options stay.
        if (
            builder is not { hasLoadedBoard: true, loadedBoard.Value.CrateSpawns: { } crates }
            || FindStep(crates.SpawnChestOptions, LockedAreaOpening.StandingOf(contexts))
                is not { } step
        )
            return;
        // The surprise crate goes by the player level even on an event's board, where the step
        // goes by points.
        var level = builder.playerLevel.Value;
        builder.ReplaceCurrentSpawnChestOptions(
            new(step.Weights),
            Configs.BrisquellRewardedVideos.ArePremiumChestsUnlocked(level)
                ? crates.SpawnableRvCrateId
                : "",
            IapCrateService.IsFeatureUnlocked(contexts) ? crates.SpawnableIapCrateId : ""
        );
    }

    /// <summary>The highest one reached; who has reached none gets the first.</summary>
    static SpawnChestOptionConfig? FindStep(
        IReadOnlyList<SpawnChestOptionConfig> steps,
        int standing
    ) =>
        steps.Where(step => standing >= step.Level).MaxBy(static step => step.Level)
        ?? steps.GetAtIndexClamped(0);
}
