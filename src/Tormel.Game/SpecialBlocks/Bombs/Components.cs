using Tormel.Game.SpecialBlocks.Bombs;

/// <summary>The bomb that the player can throw.</summary>
[Event(Any), Event(Any, Removed)]
public sealed class BlockBombComponent : IComponent;

[Unique]
public sealed class BlockBombRequestedComponent : IComponent;

/// <summary>The player holds the bomb.</summary>
[Unique, Event(Self), Event(Self, Removed)]
public sealed class GrabbedBombComponent : IComponent;

[Unique, Saved("Game.Bomb.LastUsed", IsOptional = true)]
public sealed class LastBombTimeComponent : IComponent
{
    public DateTime Value;
}

/// <summary>A place in the level.</summary>
[Event(Self)]
public sealed class Position3Component : IComponent
{
    public Vector3 Value;
}

/// <summary>The bomb's path through the air.</summary>
[Event(Self), Event(Self, Removed)]
public sealed class ThrowDataComponent : IComponent
{
    public ThrowData Value;
}

[Event(Self)]
public sealed class ExplosionComponent : IComponent
{
    public Vector3 Center;
    public float Radius;
}

/// <summary>How hard and where to an explosion pushes the block.</summary>
[Event(Self)]
public sealed class ExplosionForceComponent : IComponent
{
    public Vector3 Value;
}
