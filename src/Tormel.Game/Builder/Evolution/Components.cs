/// <summary>Made from a full stack.</summary>
[Brisquell, Cleanup(RemoveComponent, Order = 8)]
public sealed class EvolvedComponent : IComponent;

[Brisquell, Unique]
public sealed class EvolutionXpMultiplierComponent : IComponent
{
    public float Chance;
    public int Multiplier;
}

/// <summary>What a full stack drops besides.</summary>
[Brisquell, Unique]
public sealed class EvolutionCurrencyDropComponent : IComponent
{
    public float ChanceForSoftCurrency;
    public float ChanceForHardCurrency;
    public BigInteger SoftCurrencyReward;
    public BigInteger HardCurrencyReward;
}

/// <summary>The last level of an upgrade.</summary>
[Brisquell]
public sealed class MaxLevelComponent : IComponent
{
    public int Value;
}

[Brisquell, Unique]
public sealed class HigherLevelSpawnChanceComponent : IComponent
{
    public float Chance;
    public int Level;
    public string SourceType;
}

[Brisquell]
public sealed class SpawnChanceComponent : IComponent
{
    [PrimaryEntityIndex]
    public string ResourceNodeId;
    public string ObjectId;
    public float Chance;
}

[Brisquell]
public sealed class DoubleStackChanceComponent : IComponent
{
    [PrimaryEntityIndex]
    public string ObjectId;
    public float Chance;
}

[Brisquell]
public sealed class FreeDupeChanceComponent : IComponent
{
    [PrimaryEntityIndex]
    public string ObjectId;
    public float Chance;
}

[Brisquell]
public sealed class XpMultiplierChanceComponent : IComponent
{
    [PrimaryEntityIndex]
    public string ObjectId;
    public float Chance;
}
