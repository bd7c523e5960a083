using Tormel.Game.Features.Progression.Puzzles;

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

/// <summary>The level on which the pack's first piece was won.</summary>
public sealed class PuzzlePackFirstClaimLevelComponent : IComponent
{
    public int Level;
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

[Unique]
public sealed class LastClaimedPuzzleComponent : IComponent
{
    public PuzzleIndexData Value;
}

[Unique]
public sealed class LastClaimedPuzzleLevelComponent : IComponent
{
    public int Value;
}

/// <summary>Levels since the last piece was on offer.</summary>
[Unique]
public sealed class PuzzleSkippedLevelCountComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class PuzzlePieceRewardComponent : IComponent
{
    public PuzzleIndexData Value;
    public int Piece;
}

/// <summary>A piece waits to be put in place.</summary>
[Unique, Event(Any)]
public sealed class PuzzlePieceReadyComponent : IComponent;

[Unique]
public sealed class PuzzlePieceUnlockTrackingComponent : IComponent
{
    public string UnlockLocation;
    public string UnlockMethod;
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
