/// <summary>Blocks cleared towards the next invitation to the mode.</summary>
[Unique]
public sealed class MatchBlockMovedOutBlocksCountComponent : IComponent
{
    public int Value;
}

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

    /// <summary>A place in the tray.</summary>
    public sealed class TileComponent : IComponent;

    /// <summary>The block goes back from the tray into the pile.</summary>
    [Event(Self)]
    public sealed class UndoComponent : IComponent;
}
