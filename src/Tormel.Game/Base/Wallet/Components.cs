public sealed class CurrencyAmountComponent : IComponent
{
    public int Value;
}

/// <summary>Coins were won and go into the wallet.</summary>
[Event(Self)]
public sealed class CurrencyCollectedComponent : IComponent;

/// <summary>The screen point from which won things fly.</summary>
public sealed class CurrencySourceScreenComponent : IComponent
{
    public Vector2 Value;
}

/// <summary>The place in the level from which won things fly.</summary>
public sealed class CurrencySourceWorldComponent : IComponent
{
    public Vector3 Value;
}

/// <summary>One entity a change, in the frame in which it happens.</summary>
[Unique, Event(Any), Cleanup(DestroyEntity, Order = 37)]
public sealed class CurrencyBalanceChangedComponent : IComponent
{
    public string CurrencyId;
    public int Amount;
}

/// <summary>Number of places that coins fly from.</summary>
public sealed class CurrencyRewardSourceCountComponent : IComponent
{
    public int Value;
}
