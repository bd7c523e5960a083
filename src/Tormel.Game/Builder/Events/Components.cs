using Tormel.Game.Builder.Events;

[Brisquell, Unique]
public sealed class TimedEventComponent : IComponent
{
    public string Value;
    public long TriggerTime;
    public long StartTime;
    public long EndTime;
    public int PointsClaimed;
}

[Brisquell, Unique]
public sealed class LastTimedEventIndexComponent : IComponent
{
    public int Value;
}

[Brisquell, Unique, Event(Any)]
public sealed class PlayerEventPointsComponent : IComponent
{
    public int Value;
}

[Brisquell, Event(Any), Cleanup(DestroyEntity, Order = 36)]
public sealed class PlayerEventPointsAnimationComponent : IComponent
{
    public int Amount;
    public Vector3 Source;
    public PointsAnimationType Type;
}
