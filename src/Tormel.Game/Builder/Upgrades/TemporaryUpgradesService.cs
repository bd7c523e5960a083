using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>
/// Boosts that were bought for the loaded board. Chances are asked when something happens there; those of several boosts for
/// the same thing add up.
/// </summary>
public static class TemporaryUpgradesService
{
    /// <summary>Boosts for the loaded board that the player doesn't have yet and that would do something now.</summary>
    public static IEnumerable<(TemporaryUpgradeConfig Config, BrisquellEntity Boost)> ForSale(
        Contexts contexts
    )
    {
        var builder = contexts.brisquell;
        if (!builder.hasTemporaryUpgradeConfigMap)
            yield break;
        foreach (var (key, config) in builder.temporaryUpgradeConfigMap.Value)
            if (
                builder.GetEntityWithTemporaryUpgrade(key) is { isActive: false } boost
                && config.IsUseful(contexts)
            )
                yield return (config, boost);
    }

    /// <summary>An object that gives things gives another one than it would have.</summary>
    public static bool TryReplaceSpawnedObject(
        Contexts contexts,
        string spawnerId,
        ref string objectId
    )
    {
        foreach (var boost in Active<IncreasedSpawnChanceUpgradeConfig>(contexts))
            if (boost.ResourceNode == spawnerId && RandomService.Game.Bool(boost.Chance))
            {
                objectId = boost.ObjectId;
                return true;
            }
        return false;
    }

    /// <summary>Two stacks that join have one more.</summary>
    public static void TryDoubleStack(
        Contexts contexts,
        string objectId,
        int maxStack,
        ref int jointStack
    )
    {
        if (
            jointStack < maxStack
            && RandomService.Game.Bool(
                ChanceOf<ChanceToDoubleStackUpgradeConfig>(contexts, objectId)
            )
        )
            jointStack++;
    }

    public static void TryIncreaseEvolutionXpMultiplierChance(
        Contexts contexts,
        string objectId,
        ref float chance
    ) => chance += ChanceOf<ChanceToMultiplyXpGainUpgradeConfig>(contexts, objectId);

    /// <summary>Buildings earn more.</summary>
    public static void TryApplySoftCurrencyMultiplier(Contexts contexts, ref float multiplier)
    {
        var more = 0f;
        foreach (var boost in Active<IncreasedSoftCurrencyGainUpgradeConfig>(contexts))
            more += boost.Multiplier - 1;
        multiplier *= 1 + more;
    }

    /// <summary>A second copy of what a full stack of the object has led to.</summary>
    public static void TrySpawnFreeDupe(Contexts contexts, string objectId, Vector2Int position)
    {
        if (RandomService.Game.Bool(FreeDupeChanceOf(contexts, objectId)))
            SpawnCopy(contexts, objectId, position);
    }

    public static float FreeDupeChanceOf(Contexts contexts, string objectId) =>
        ChanceOf<ChanceToGetFreeDupeUpgradeConfig>(contexts, objectId);

    /// <summary>What a full stack leads to once more, where there is room for it.</summary>
    public static void SpawnCopy(Contexts contexts, string objectId, Vector2Int position)
    {
        var map = contexts.brisquell.configMap;
        var id = map.MergeConfigs[objectId].EvolutionId;
        if (
            !GridService.TryGetNearestEmptyGridPosition(
                contexts.brisquell,
                position,
                map.BoardObjectConfigs[id].Size,
                out var cell
            ) || BoardGenerator.CreateBoardObject(contexts, id, cell) is not { } copy
        )
            return;
        copy.showSparkle = true;
        TweenService.Move(
            copy,
            GridService.GridToWorldWithElevation(contexts.brisquell, position),
            copy.brisquellPosition3.Value
        );
    }

    /// <summary>The boosts of a board end with it.</summary>
    public static void Reset(Contexts contexts)
    {
        foreach (
            var boost in contexts
                .brisquell.GetGroup(BrisquellMatcher.TemporaryUpgrade)
                .GetEntities()
        )
        {
            // The next board may be the same, and has the same boosts.
            boost.RemoveTemporaryUpgrade();
            boost.isDestroyed = true;
        }
        contexts.brisquell.ReplaceTemporaryUpgradeConfigMap([]);
    }

    static float ChanceOf<T>(Contexts contexts, string objectId)
        where T : ChanceUpgradeConfig
    {
        var chance = 0f;
        foreach (var boost in Active<T>(contexts))
            if (boost.ObjectId == objectId)
                chance += boost.Chance;
        return chance;
    }

    static IEnumerable<T> Active<T>(Contexts contexts)
        where T : TemporaryUpgradeConfig
    {
        var builder = contexts.brisquell;
        if (!builder.hasTemporaryUpgradeConfigMap)
            yield break;
        foreach (var (key, config) in builder.temporaryUpgradeConfigMap.Value)
            if (
                config is T boost
                && builder.GetEntityWithTemporaryUpgrade(key) is { isActive: true }
            )
                yield return boost;
    }
}
