namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>Pictures whose pieces lie in the levels.</summary>
[Config("TormelPuzzle")]
public interface ITormelPuzzleConfig
{
    [Remote]
    bool PuzzleFeatureEnabled { get; }

    /// <summary>First level with a piece, counted from 1.</summary>
    int PieceCollectStart { get; }

    /// <summary>Levels until the next piece.</summary>
    int PieceCollectStartInterval { get; }

    /// <summary>Coins for a complete picture.</summary>
    int PuzzleUnlockCoinReward { get; }

    /// <summary>In the order in which they are collected.</summary>
    IReadOnlyList<PuzzlePack> PuzzlePacks { get; }
}
