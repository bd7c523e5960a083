[Unique]
public sealed class InteractiveCoinMultiplierAvailableComponent : IComponent;

/// <summary>The factors along the bar.</summary>
[Unique]
public sealed class InteractiveCoinMultiplierMultipliersComponent : IComponent
{
    public int[] Value;
}

/// <summary>The needle runs along the bar.</summary>
public sealed class InteractiveCoinMultiplierMovingComponent : IComponent;

/// <summary>Where the needle is, from 0 to 1 and back.</summary>
public sealed class InteractiveCoinMultiplierNormalizedPositionComponent : IComponent
{
    public float Value;
}

/// <summary>The factor under the needle.</summary>
[Event(Self)]
public sealed class InteractiveCoinMultiplierStateComponent : IComponent
{
    public int MultiplierValue;
    public int Index;
}

/// <summary>Coins before they are multiplied.</summary>
public sealed class InteractiveCoinMultiplierCoinRewardComponent : IComponent
{
    public int Value;
}
