using Tormel.Game.Features.Progression.Puzzles;

public static partial class ContextsExtensions
{
    public static GameEntity? GetEntityWithPuzzleIndex(
        this GameContext context,
        int packIndex,
        int puzzleIndex
    ) =>
        (
            (PuzzlePrimaryEntityIndex)context.GetEntityIndex(nameof(PuzzlePrimaryEntityIndex))
        ).GetEntity(packIndex, puzzleIndex);
}
