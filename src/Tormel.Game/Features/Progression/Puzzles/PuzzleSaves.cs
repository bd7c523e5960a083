namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>What the game remembers of the puzzles.</summary>
public static class PuzzleSaves
{
    /// <summary>The puzzle that got a piece last; the next one goes to another.</summary>
    public static readonly Saved<PuzzleIndexData> LastPuzzle = new(
        "Tormel.Puzzle.Claimed.Last.Puzzle",
        new(0, 0)
    );

    /// <summary>The layout on which a piece was found last. It has no second one.</summary>
    public static readonly Saved<int> LastLevel = new("Tormel.Puzzle.Claimed.Last.Level", 0);

    /// <summary>Packs that are finished, but not celebrated yet: the last piece may come from a box, a league or a season.</summary>
    public static readonly Saved<int[]> Uncelebrated = new("Tormel.Puzzle.Uncelebrated", []);

    static readonly PerName<int[]> pieces = new("Tormel.Puzzle.Pack", []);
    static readonly PerName<int> firstLevel = new("Tormel.Puzzle.Claimed.Last.Puzzle.", -1);

    /// <summary>The numbers of the pieces that the player has of a puzzle.</summary>
    public static int[] GetPieces(PuzzleIndexComponent puzzle) =>
        [
            .. pieces[KeyOf(puzzle)]
                .Where(static piece => piece is >= 0 and < PuzzleService.PieceCount)
                .Distinct(),
        ];

    public static void SetPieces(PuzzleIndexComponent puzzle, int[] numbers) =>
        pieces[KeyOf(puzzle)] = numbers;

    /// <summary>Levels won since the puzzle's first piece; 0 with that piece.</summary>
    public static int LevelsSinceFirst(PuzzleIndexComponent puzzle)
    {
        var key = $"{puzzle.PackId}.{puzzle.PuzzleIndex}";
        if (!firstLevel.Has(key))
            firstLevel[key] = LevelService.CompletedLevels;
        return LevelService.CompletedLevels - firstLevel[key];
    }

    static string KeyOf(PuzzleIndexComponent puzzle) =>
        $"{puzzle.PackId}.Puzzle{puzzle.PuzzleIndex}.State";
}
