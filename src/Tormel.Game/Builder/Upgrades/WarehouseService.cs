using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Upgrades;

public static class WarehouseService
{
    /// <summary>A crate gives a thing some levels higher than it would have.</summary>
    public static bool TryGetHigherLevelSpawn(
        Contexts contexts,
        BoardObjectConfig spawner,
        BoardObjectConfig spawnedObject,
        out BoardObjectConfig chosenObject
    )
    {
        chosenObject = spawnedObject;
        if (!contexts.brisquell.hasHigherLevelSpawnChance)
            return false;
        var upgrade = contexts.brisquell.higherLevelSpawnChance;
        if (spawner.Type != upgrade.SourceType)
            return false;
        var chance = upgrade.Chance;
        GenericBoosterService.TryIncreaseBetterSpawnChance(contexts, ref chance);
        return RandomService.Game.Bool(chance)
            && TryClimb(contexts, ref chosenObject, upgrade.Level);
    }

    /// <summary>Some crates that come to this board hold simpler things than they could.</summary>
    public static bool CanCratesBeBetter(BrisquellContext builder)
    {
        if (builder is not { hasCurrentSpawnChestOptions: true, hasHigherLevelSpawnChance: true })
            return false;
        var (map, best) = (builder.configMap, builder.higherLevelSpawnChance.Level);
        return builder.currentSpawnChestOptions.Standard.Weights.Any(crate =>
            map.TryGetLootOf(crate.ObjectId, out var loot)
            && loot.GuaranteedLootObjects.Any(thing =>
                map.BoardObjectConfigs[thing.ContainedObjectId].Level < best
            )
        );
    }

    /// <summary>Goes up the chain of a thing; false when it doesn't lead to that level.</summary>
    public static bool TryClimb(Contexts contexts, ref BoardObjectConfig thing, int level)
    {
        var map = contexts.brisquell.configMap;
        while (thing.Level != level && map.MergeConfigs.TryGetValue(thing.Id, out var rule))
            thing = map.BoardObjectConfigs[rule.EvolutionId];
        return thing.Level == level;
    }
}
