[Unique]
public sealed class InteractiveCoinMultiplierAvailableComponent : IComponent;

/// <summary>The factors along the bar.</summary>
[Unique]
public sealed class InteractiveCoinMultiplierMultipliersComponent : IComponent
{
    public int[] Value;
}

/// <summary>Coins before they are multiplied.</summary>
public sealed class InteractiveCoinMultiplierCoinRewardComponent : IComponent
{
    public int Value;
}
