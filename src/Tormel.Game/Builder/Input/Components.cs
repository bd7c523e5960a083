using Tormel.Game.Builder.Input;

[Brisquell, Unique]
public sealed class InputSelectedComponent : IComponent;

[Brisquell]
public sealed class DraggableComponent : IComponent;

[Brisquell, Unique, Event(Self), Event(Self, Removed)]
public sealed class DraggedBoardObjectComponent : IComponent;

[Brisquell, Cleanup(RemoveComponent, Order = 27)]
public sealed class DroppedBoardObjectComponent : IComponent;

[Brisquell, Event(Self), Cleanup(RemoveComponent, Order = 15)]
public sealed class ActivatedBoardObjectComponent : IComponent;

[Brisquell, Event(Self), Cleanup(RemoveComponent, Order = 12)]
public sealed class ActivatedTileObjectComponent : IComponent;

/// <summary>A part of the board that acts as a button.</summary>
[Brisquell]
public sealed class BoardButtonComponent : IComponent
{
    public Rect Area;
}

/// <summary>How far the camera has moved up from the foot of the board.</summary>
[Brisquell, Unique, Event(Any)]
public sealed class CameraScrollComponent : IComponent
{
    public float Value;
}

namespace Brisquell
{
    /// <summary>Which kinds of touch the board takes.</summary>
    [Input, Brisquell, Unique]
    public sealed class InputStateComponent : IComponent
    {
        public InputState Value;
    }
}
