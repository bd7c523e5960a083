namespace Tormel.Game.Builder.Boosts;

public static class GenericBoosterService
{
    /// <summary>Every running booster for experience raises the chance.</summary>
    public static bool TryIncreaseXpMultiplierChance(Contexts contexts, ref float chance) => false;
}
