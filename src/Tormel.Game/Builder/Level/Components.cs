using Tormel.Game.Builder.Level;

[Brisquell, Unique, Event(Any)]
public sealed class PlayerLevelComponent : IComponent
{
    public int Value;
}

[Brisquell, Event(Any), Cleanup(DestroyEntity, Order = 26)]
public sealed class PlayerLevelAnimationComponent : IComponent
{
    public Vector3 Value;
}

[Brisquell, Unique, Event(Any)]
public sealed class PlayerXpComponent : IComponent
{
    public int Value;
}

[Brisquell, Event(Any), Cleanup(DestroyEntity, Order = 14)]
public sealed class PlayerXpAnimationComponent : IComponent
{
    public int Amount;
    public Vector3 Source;
    public XpAnimationType Type;
}
