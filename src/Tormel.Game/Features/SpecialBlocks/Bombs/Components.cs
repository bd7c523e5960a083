using Tormel.Game.Features.SpecialBlocks.Bombs;

/// <summary>The bomb that the player can throw.</summary>
[Event(Any), Event(Any, Removed)]
public sealed class BlockBombComponent : IComponent;

[Unique]
public sealed class BlockBombRequestedComponent : IComponent;

[Unique, Saved("Game.Bomb.LastUsed", IsOptional = true)]
public sealed class LastBombTimeComponent : IComponent
{
    public DateTime Value;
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
