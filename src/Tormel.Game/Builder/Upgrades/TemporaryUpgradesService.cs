namespace Tormel.Game.Builder.Upgrades;

/// <summary>Boosts that were bought for the loaded board. Chances are asked when something happens there.</summary>
public static class TemporaryUpgradesService
{
    /// <summary>An object that gives things gives another one than it would have.</summary>
    public static bool TryReplaceSpawnedObject(
        Contexts contexts,
        string spawnerId,
        ref string objectId
    ) => false;

    /// <summary>Two stacks that join have one more.</summary>
    public static void TryDoubleStack(
        Contexts contexts,
        string objectId,
        int maxStack,
        ref int jointStack
    ) { }

    public static void TryIncreaseEvolutionXpMultiplierChance(
        Contexts contexts,
        string objectId,
        ref float chance
    ) { }

    /// <summary>Buildings earn more.</summary>
    public static void TryApplySoftCurrencyMultiplier(Contexts contexts, ref float multiplier) { }

    /// <summary>A second copy of what a full stack of the object has led to.</summary>
    public static void TrySpawnFreeDupe(Contexts contexts, string objectId, Vector2Int position) { }

    /// <summary>The boosts of a world end with it.</summary>
    public static void Reset(Contexts contexts) { }
}
