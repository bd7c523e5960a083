/// <summary>The fire has reached the block.</summary>
public sealed class ContagiousBlockComponent : IComponent;

/// <summary>The fire can reach the block next.</summary>
public sealed class ContagiousModeSpreadCandidateComponent : IComponent;

public sealed class ContagiousModeIsMarkedForBurnDownComponent : IComponent;

[Event(Self)]
public sealed class ContagiousModeBurnDownComponent : IComponent;

[Event(Self), Cleanup(RemoveComponent, Order = 26)]
public sealed class ContagiousModeBrightenUpComponent : IComponent;

[Unique, Event(Any)]
public sealed class ContagiousModeCollectedCoinAmountComponent : IComponent
{
    public int Value;
}

[Unique, Event(Any)]
public sealed class ContagiousModeCollectedCoinCountComponent : IComponent
{
    public int Value;
}

/// <summary>A block was cleared; its number.</summary>
[Event(Any), Cleanup(DestroyEntity, Order = 13)]
public sealed class ContagiousModeMovedOutBlockReferenceComponent : IComponent
{
    public int Value;
}

/// <summary>Taps so far.</summary>
[Unique]
public sealed class ContagiousModeTotalInputCountComponent : IComponent
{
    public int Value;
}

/// <summary>Number of fires that broke out.</summary>
[GameMode, Unique]
public sealed class ContagiousModeSpawnedOriginBlockCountComponent : IComponent
{
    public int Value;
}

[GameMode, Unique]
public sealed class ContagiousModeTotalBlockCountAtStartComponent : IComponent
{
    public int Value;
}

[GameMode, Unique]
public sealed class ContagiousModeTutorialActiveComponent : IComponent;

/// <summary>Where collected coins fly.</summary>
[GameMode, Unique]
public sealed class ContagiousModeCurrencyIconTransformComponent : IComponent
{
    public Element Value;
}
