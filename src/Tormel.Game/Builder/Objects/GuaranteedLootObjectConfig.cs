/*
 * Names an object and how many times GetLoot adds it.
 */
namespace Tormel.Game.Builder.Objects;

public sealed record GuaranteedLootObjectConfig(
    string ContainedObjectId,
    int ContainedObjectAmount
);
