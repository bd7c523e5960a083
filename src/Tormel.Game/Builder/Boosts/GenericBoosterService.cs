namespace Tormel.Game.Builder.Boosts;

public static class GenericBoosterService
{
    /// <summary>Every running booster for experience raises the chance.</summary>
    public static bool TryIncreaseXpMultiplierChance(Contexts contexts, ref float chance) =>
        TryIncrease<XpMultiplierChanceBooster>(ref chance, static booster => booster.BoostFactor);

    /// <summary>Every running booster for better things from crates raises the chance.</summary>
    public static bool TryIncreaseBetterSpawnChance(Contexts contexts, ref float chance) =>
        TryIncrease<BetterResourceSpawnChanceBooster>(ref chance, static booster =>
            booster.BoostFactor
        );

    static bool TryIncrease<T>(ref float chance, Func<T, float> factor)
        where T : IGenericBoostConfig
    {
        var isAny = false;
        foreach (var helper in Helpers.All)
            if (helper is GenericHelper { IsRunning: true, Data: T booster })
            {
                chance += chance * factor(booster);
                isAny = true;
            }
        return isAny;
    }
}
