namespace Tormel.Game.Builder.Crates;

/// <summary>Crates that are opened with a break. Ranges are presses of the crate button, from and to.</summary>
/// <param name="PremiumCrateDuration">Seconds that one stays.</param>
/// <param name="Prefix">Things whose name begins so are such crates.</param>
public sealed record SpawnChestsConfig(
    int PremiumChestUnlockLevel,
    Vector2Int InitialRangeToPremium,
    Vector2Int StandardRangeToPremium,
    int PremiumCrateDuration,
    string Prefix
);
