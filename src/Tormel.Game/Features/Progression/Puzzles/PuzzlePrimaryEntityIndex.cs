namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>Finds a puzzle by its pack and its place there.</summary>
public sealed class PuzzlePrimaryEntityIndex(GameContext game)
    : PrimaryEntityIndex<GameEntity, int>(
        nameof(PuzzlePrimaryEntityIndex),
        game.GetGroup(GameMatcher.AllOf(GameMatcher.PuzzleIndex).NoneOf(GameMatcher.Destroyed)),
        (entity, changed) => KeyOf(changed as PuzzleIndexComponent ?? entity.puzzleIndex)
    )
{
    public GameEntity? GetEntity(int pack, int puzzle) => GetEntity(KeyOf(pack, puzzle));

    static int KeyOf(PuzzleIndexComponent puzzle) => KeyOf(puzzle.PackId, puzzle.PuzzleIndex);

    static int KeyOf(int pack, int puzzle) => pack * 65536 + puzzle;
}
