using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Moving;

/// <summary>
/// A push runs down a line of touching blocks, one block a frame. Blocks that are bumping already don't take it, so it
/// ends.
/// </summary>
static class BlockPush
{
    static readonly HashSet<Vector3Int> pushing = [];

    public static void Pass(Contexts contexts, GameEntity from, Vector3Int direction)
    {
        var candidates = contexts.game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.BlockVolume, GameMatcher.Orientation)
                .NoneOf(GameMatcher.MovedOut, GameMatcher.Bump)
        );
        pushing.Clear();
        BlockService.AddWorldVolume(from, pushing);
        foreach (var cell in pushing)
            if (
                BlockService.FindEntityAtPosition(candidates, cell + direction) is { } next
                && next != from
            )
                next.ReplaceBump(direction);
    }
}
