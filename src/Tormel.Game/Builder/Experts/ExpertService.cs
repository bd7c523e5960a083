using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Experts;

/// <summary>What the expert of the loaded board does now and then.</summary>
public static class ExpertService
{
    public static void TryDoubleStack(Contexts contexts, int maxStack, ref int jointStack) { }

    public static void TryInstantStack(Contexts contexts, int maxStack, ref int jointStack) { }

    public static bool TryGetHigherLevelSpawn(
        Contexts contexts,
        BoardObjectConfig spawner,
        BoardObjectConfig spawnedObject,
        out BoardObjectConfig chosenObject
    )
    {
        chosenObject = spawnedObject;
        return false;
    }

    public static void TryIncreaseEvolutionXpMultiplierChance(
        Contexts contexts,
        ref float chance
    ) { }

    /// <summary>Buildings earn more.</summary>
    public static void TryApplySoftCurrencyMultiplier(Contexts contexts, ref float multiplier) { }

    public static void TrySpawnFreeDupe(Contexts contexts, string objectId, Vector2Int position) { }

    /// <summary>A new thing of the journal can be an expert, who then introduces himself.</summary>
    public static void OpenDiscovery(Contexts contexts, string objectId) { }
}
