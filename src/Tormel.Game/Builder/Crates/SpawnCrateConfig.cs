namespace Tormel.Game.Builder.Crates;

/// <summary>What the crate button brings on a board.</summary>
/// <param name="SpawnableIapCrateId">The crate that is opened for gems.</param>
/// <param name="SpawnableRvCrateId">The crate that is opened with a break.</param>
public sealed record SpawnCrateConfig(
    IReadOnlyList<SpawnChestOptionConfig> SpawnChestOptions,
    string SpawnableIapCrateId = "",
    string SpawnableRvCrateId = ""
);

/// <param name="Level">From this player level on; on an event's board from so many points.</param>
public sealed record SpawnChestOptionConfig(int Level, IReadOnlyList<SpawnChestWeight> Weights);
