/*
 * Pairs an object id with its share in SpawnChestOption's draw: weights of 3 and 1 come out three
 * times and once in four on average.
 */
namespace Tormel.Game.Builder.Crates;

public sealed record SpawnChestWeight(string ObjectId, int Weight);
