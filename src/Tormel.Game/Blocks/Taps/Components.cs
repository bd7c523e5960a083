/// <summary>Where the pointer went down in this frame, in screen points.</summary>
[Input, Unique, Cleanup(DestroyEntity, Order = 1)]
public sealed class InputDownComponent : IComponent
{
    public Vector2 Value;
}

/// <summary>Where the pointer is while it is held, in screen points.</summary>
[Input, Unique, Cleanup(DestroyEntity, Order = 2)]
public sealed class InputPressedComponent : IComponent
{
    public Vector2 Value;
}

/// <summary>Where the pointer was let go in this frame, in screen points.</summary>
[Input, Unique, Cleanup(DestroyEntity, Order = 5)]
public sealed class InputUpComponent : IComponent
{
    public Vector2 Value;
}

public sealed class InputVelocityComponent : IComponent
{
    public Vector2 Value;
}

/// <summary>The level's own rules call this tap a mistake, though the block may leave.</summary>
public sealed class WrongTapComponent : IComponent;

/// <summary>The block under the pointer since it went down.</summary>
[Unique, Event(Self)]
public sealed class TouchedBlockComponent : IComponent;

/// <summary>The block tapped in this frame.</summary>
[Event(Self), Cleanup(RemoveComponent, Order = 3)]
public sealed class ClickedBlockComponent : IComponent;

/// <summary>Where the touch that pressed a block began.</summary>
[Unique]
public sealed class InitialPressedBlockScreenPositionComponent : IComponent
{
    public Vector2 Value;
}

/// <summary>When the touch that pressed a block began, in game seconds.</summary>
[Unique]
public sealed class InitialPressedBlockTimeComponent : IComponent
{
    public float Value;
}
