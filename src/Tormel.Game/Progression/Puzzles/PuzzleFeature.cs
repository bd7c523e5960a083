namespace Tormel.Game.Progression.Puzzles;

/// <summary>Puzzle pieces among the blocks, and the pictures that they make.</summary>
sealed class PuzzleFeature : Feature
{
    public PuzzleFeature(Contexts contexts) { }
}
