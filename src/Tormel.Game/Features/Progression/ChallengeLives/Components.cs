/// <summary>Lives left for challenges.</summary>
[Unique, Event(Any)]
public sealed class LifeComponent : IComponent
{
    public int Value;
}

/// <summary>Seconds until the next life.</summary>
[Unique, Event(Any)]
public sealed class LifeTimerComponent : IComponent
{
    public float Value;
}

public sealed class LifeLastUsedComponent : IComponent
{
    public DateTime Value;
}
