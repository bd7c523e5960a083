/// <summary>The cell and the turn of a block.</summary>
public sealed class OrientationComponent : IComponent
{
    public Vector3Int Position;
    public Quaternion Rotation;
}

/// <summary>The cells that a block takes up, relative to its own.</summary>
public sealed class BlockVolume : IComponent
{
    public HashSet<Vector3Int> Values;
}

/// <summary>Where the arrow points, before the block's turn.</summary>
public sealed class MoveDirectionComponent : IComponent
{
    public Vector3Int Value;
}

/// <summary>The block slides out through this point.</summary>
[Event(Self), Event(Self, Removed)]
public sealed class MoveComponent : IComponent
{
    public Vector3 ThroughPoint;
}

/// <summary>The block has left the pile.</summary>
[Event(Any), Event(Self)]
public sealed class MovedOutComponent : IComponent;

/// <summary>The block comes back after its move.</summary>
public sealed class ReturningToOriginComponent : IComponent;

/// <summary>The block was hit, or hit something, in this direction.</summary>
[Event(Self), Event(Self, Removed)]
public sealed class BumpComponent : IComponent
{
    public Vector3 Direction;
}

/// <summary>The block was tapped but something is in its way.</summary>
[Event(Self), Cleanup(RemoveComponent, Order = 29)]
public sealed class InvalidMoveComponent : IComponent
{
    public Vector3 Value;
}

[Cleanup(RemoveComponent, Order = 11)]
public sealed class InvalidMoveAnimationCompleteComponent : IComponent;

/// <summary>Somebody else than the player has set it in motion, so it is heard from afar.</summary>
public sealed class MovedByOthersComponent : IComponent;

/// <summary>Something holds the block, so a tap does not move it.</summary>
public sealed class MovingBlockedComponent : IComponent;

/// <summary>A feature handles taps on this block itself.</summary>
[FlagPrefix("has")]
public sealed class CustomMoveFunctionComponent : IComponent;

/// <summary>A place in the level.</summary>
[Event(Self)]
public sealed class Position3Component : IComponent
{
    public Vector3 Value;
}

/// <summary>How hard and where to an explosion pushes the block.</summary>
[Event(Self)]
public sealed class ExplosionForceComponent : IComponent
{
    public Vector3 Value;
}
