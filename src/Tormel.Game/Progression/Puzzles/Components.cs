using Tormel.Game.Progression.Puzzles;

/// <summary>The number of a pack of puzzles.</summary>
public sealed class PuzzlePackComponent : IComponent
{
    [PrimaryEntityIndex]
    public int Value;
}

public sealed class PuzzlePackDataComponent : IComponent
{
    public PuzzlePack Value;
}

/// <summary>The pack and the place in it.</summary>
public sealed class PuzzleIndexComponent : IComponent
{
    [EntityIndex]
    public int PackId;
    public int PuzzleIndex;
}

public sealed class PuzzleDataComponent : IComponent
{
    public PuzzleData Value;
}

/// <summary>The numbers of the pieces that the player has.</summary>
public sealed class PuzzleStateComponent : IComponent
{
    public int[] Value;
}

public sealed class PuzzleCompletedComponent : IComponent;

/// <summary>The puzzle whose pieces are won now.</summary>
public sealed class SelectedPuzzleComponent : IComponent
{
    public PuzzleIndexData Value;
}

namespace Tormel
{
    /// <summary>The piece that lies in the level.</summary>
    [Event(Any)]
    public sealed class PuzzlePieceComponent : IComponent;

    /// <summary>The piece in the level was tapped.</summary>
    [Event(Self), Event(Any), Event(Any, Removed)]
    public sealed class CollectedComponent : IComponent;
}
