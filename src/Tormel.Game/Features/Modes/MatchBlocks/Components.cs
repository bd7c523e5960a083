/// <summary>Blocks cleared towards the next invitation to the mode.</summary>
[Unique]
public sealed class MatchBlockMovedOutBlocksCountComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class MatchBlockLevelFailCalledComponent : IComponent;

/// <summary>The block was golden until it was collected.</summary>
[FlagPrefix("was")]
public sealed class GoldenMatchBlockComponent : IComponent;

namespace MatchBlock
{
    /// <summary>Three of a kind match.</summary>
    [Event(Self)]
    public sealed class BlockTypeIdComponent : IComponent
    {
        public int Value;
    }

    [Unique]
    public sealed class MovesDataComponent : IComponent
    {
        public int Goal;
        public int Used;
        public int Remaining;
    }

    /// <summary>The block was tapped and goes to a tile.</summary>
    public sealed class PickedComponent : IComponent;

    public sealed class MovingComponent : IComponent;

    /// <summary>The tile that the block flies to.</summary>
    [Event(Self)]
    public sealed class MoveBlockComponent : IComponent
    {
        public Node Value;
    }

    /// <summary>The tile that the block makes room on.</summary>
    [Event(Self)]
    public sealed class ShiftBlockComponent : IComponent
    {
        public Node Value;
    }

    /// <summary>Left, middle or right of a match: -1, 0 or 1.</summary>
    [Event(Self), Event(Any)]
    public sealed class MatchedBlockComponent : IComponent
    {
        public float Value;
    }

    /// <summary>Seconds until the block shows that all tiles are full.</summary>
    [Event(Self)]
    public sealed class FailBlockComponent : IComponent
    {
        public float Value;
    }

    [Event(Self), Event(Self, Removed)]
    public sealed class BlockParentComponent : IComponent
    {
        public Node Value;
    }

    /// <summary>A place in the tray.</summary>
    public sealed class TileComponent : IComponent;

    [Event(Self)]
    public sealed class TileParentComponent : IComponent
    {
        public Node Value;
    }

    /// <summary>The block on the tile.</summary>
    public sealed class TileOccupierComponent : IComponent
    {
        public GameEntity Value;
    }

    [Event(Self)]
    public sealed class TileCompleteComponent : IComponent
    {
        public float Value;
    }

    /// <summary>The block goes back from the tray into the pile.</summary>
    [Event(Self)]
    public sealed class UndoComponent : IComponent;

    /// <summary>The player goes on after the tray was full.</summary>
    [Unique, Event(Any), Event(Any, Removed)]
    public sealed class ReviveActivateComponent : IComponent;
}
