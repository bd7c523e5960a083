using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.Progression.Puzzles;

public sealed class PuzzleGameCheats : ICorvaneDebugOption
{
    public void UnlockAllPuzzles() => SetPieces(missingInFirst: 0, missing: 0);

    public void LockAllPuzzles() =>
        SetPieces(missingInFirst: PuzzleService.PieceCount, missing: PuzzleService.PieceCount);

    /// <summary>One piece completes each pack.</summary>
    public void AlmostUnlockAllPuzzles() => SetPieces(missingInFirst: 1, missing: 0);

    /// <summary>One piece, and the second that a break brings, complete each pack.</summary>
    public void AlmostUnlockAllPuzzlesForRV() => SetPieces(missingInFirst: 2, missing: 0);

    static void SetPieces(int missingInFirst, int missing)
    {
        foreach (var puzzle in PuzzleService.Puzzles)
        {
            var lacks = puzzle.puzzleIndex.PuzzleIndex == 0 ? missingInFirst : missing;
            PuzzleService.SetPieces(
                puzzle,
                [.. Enumerable.Range(0, PuzzleService.PieceCount - lacks)]
            );
        }
    }
}
