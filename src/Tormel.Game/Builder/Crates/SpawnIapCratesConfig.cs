namespace Tormel.Game.Builder.Crates;

/// <summary>Crates that are opened for gems. Intervals are presses of the crate button, from and to.</summary>
/// <param name="Duration">Seconds that one stays.</param>
/// <param name="Prefix">Things whose name begins so are such crates.</param>
public sealed record SpawnIapCratesConfig(
    int UnlockLevel,
    Vector2Int InitialInterval,
    Vector2Int StandardInterval,
    int Duration,
    int Cost,
    string Prefix,
    string[] TypesThatDoNotSpawnIapCrates
);
