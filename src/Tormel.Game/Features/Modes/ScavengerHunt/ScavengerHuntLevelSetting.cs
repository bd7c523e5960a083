namespace Tormel.Game.Features.Modes.ScavengerHunt;

/// <summary>The hunt of a level: it may begin while the number of blocks left lies between the two bounds.</summary>
/// <param name="NumberOfCollectables">How many things of each kind hide.</param>
public sealed record ScavengerHuntLevelSetting(
    int NumberOfRemainingBlocksToTriggerTheMode,
    int MinNumberOfRemainingBlocksToTriggerTheMode,
    int ModeDurationInSeconds,
    int[] NumberOfCollectables,
    bool Enabled = true
);
