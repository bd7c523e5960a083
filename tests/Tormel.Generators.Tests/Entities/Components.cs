/*
 * Declares the components from which the entities, matchers, events, indexes and clean-ups used by
 * these tests are generated. Components without a context attribute belong to Game. One without
 * fields becomes a flag such as isMovedOut, one with fields gets methods such as AddCell and
 * ReplaceCell.
 */
using Tormel.Entities;

// A small world of its own, so that these tests don't move with the game.

public sealed class GameAttribute() : ContextAttribute("Game");

public sealed class InputAttribute() : ContextAttribute("Input");

[Unique, Event(EventTarget.Any)]
public sealed class LevelComponent : IComponent
{
    public int Value;
}

public sealed class NameComponent : IComponent
{
    public string Value;
    public string? Title;
}

[Event(EventTarget.Any), Event(EventTarget.Any, EventTrigger.Removed)]
[Event(EventTarget.Self), Event(EventTarget.Self, EventTrigger.Removed)]
public sealed class ColorComponent : IComponent
{
    public int Value;
}

[Event(EventTarget.Self)]
public sealed class MovedOutComponent : IComponent;

[Unique]
public sealed class LoadingComponent : IComponent;

public sealed class CancelableComponent : IComponent;

public sealed class CellComponent : IComponent
{
    [EntityIndex]
    public int Value;
}

public sealed class SkinComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Id;
    public int Price;
}

public sealed class VineAreaComponent : IComponent
{
    public int Value;
}

/// <summary>
/// Its name equals that of a removal event of VineArea, so the two must be kept apart.
/// </summary>
[Event(EventTarget.Any)]
public sealed class VineAreaRemovedComponent : IComponent
{
    public int Value;
}

/// <summary>
/// Entities are destroyed in orders 1 and 2, before the components of orders 3 and 4 are removed.
/// </summary>
[Cleanup(CleanupMode.DestroyEntity, Order = 1)]
public sealed class TapComponent : IComponent
{
    public int Value;
}

[Cleanup(CleanupMode.RemoveComponent, Order = 3)]
public sealed class ClickedComponent : IComponent;

[Cleanup(CleanupMode.RemoveComponent, Order = 4)]
public sealed class BumpComponent : IComponent
{
    public int Strength;
}

/// <summary>
/// The high priority number makes its event come after the others.
/// </summary>
[Game, Input]
[Event(EventTarget.Self, priority: 999)]
[Cleanup(CleanupMode.DestroyEntity, Order = 2)]
public sealed class DestroyedComponent : IComponent;
