using Tormel.Game.Builder.Idle;

/// <summary>What each object earns by itself.</summary>
[Brisquell, Unique]
public sealed class IdleMapComponent : IComponent
{
    public Dictionary<string, IdleObjectConfig> Value;
}

/// <summary>When the object last paid and when it pays next, in seconds since 1970.</summary>
[Brisquell, Event(Self)]
public sealed class IdleTimerComponent : IComponent
{
    public long Value;
    public long NextCollectable;
    public int Level;
}

[Brisquell]
public sealed class IdleUpgradeLevelComponent : IComponent
{
    public int Value;
}

[Brisquell, Cleanup(RemoveComponent, Order = 34)]
public sealed class RequestIdleUpgradeComponent : IComponent;

/// <summary>What was earned while the player was away.</summary>
[Brisquell]
public sealed class PayoutAmountComponent : IComponent
{
    public BigInteger Value;
}

[Brisquell, Cleanup(RemoveComponent, Order = 31)]
public sealed class RequestPayoutCheckComponent : IComponent;

[Brisquell]
public sealed class TimeSpentOutsideInMinutesComponent : IComponent
{
    public double Value;
}
