using Tormel.Game.Blocks.Interface;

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

/// <summary>A power-up is at work, so the camera keeps still.</summary>
[Event(Any), Event(Any, Removed)]
public sealed class ActivePowerUpComponent : IComponent;

/// <summary>Blocks cannot be tapped during the tutorial.</summary>
[Unique]
public sealed class OverlayTutorialBlockInteractionLockedComponent : IComponent;

/// <summary>Blocks cannot be tapped while a power-up works.</summary>
[Unique]
public sealed class PowerUpBlockInteractionLockedComponent : IComponent;

/// <summary>The camera keeps still during the tutorial.</summary>
[Unique]
public sealed class OverlayTutorialCameraLockedComponent : IComponent;

/// <summary>The path of the finger that shows how to turn the level.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class TutorialSwipeComponent : IComponent
{
    public Vector3[] Points;
}

/// <summary>The player chooses a block for this power-up.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class PlaceablePowerUpRequestComponent : IComponent
{
    public PowerupType Value;
}

/// <summary>The player holds the bomb.</summary>
[Unique, Event(Self), Event(Self, Removed)]
public sealed class GrabbedBombComponent : IComponent;

/// <summary>The step that the player has to remember now.</summary>
[Unique, Event(Any)]
public sealed class NextMemoryStepComponent : IComponent
{
    public int Value;
}

[Unique, Event(Any)]
public sealed class PvpModeStartCountDownActiveComponent : IComponent;

[Unique]
public sealed class TutorialStepComponent : IComponent
{
    public int Value;
}
