namespace Tormel.Game.Builder.Objects;

/// <summary>Given with a chance from 0 to 1.</summary>
public sealed record ChanceLootObjectConfig(
    GuaranteedLootObjectConfig GuaranteedLoot,
    float ContainedObjectDropChance
);
