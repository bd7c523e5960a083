using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Moving;

/// <summary>
/// A push is handed on from neighbour to neighbour, one each frame. Blocks that are bumping already don't take it, so it
/// ends.
/// </summary>
static class BlockPush
{
    static readonly HashSet<Vector3Int> pushing = [];
    static readonly List<Hit> met = [];

    /// <param name="away">How far from its own cell the pushing block is just now.</param>
    public static void Pass(
        Contexts contexts,
        GameEntity from,
        Vector3Int direction,
        Vector3Int away
    )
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
                BlockService.FindEntityAtPosition(candidates, cell + away + direction) is { } next
                && next != from
            )
                Push(next, from, direction);
    }

    /// <summary>
    /// In the endless mode cells of one layer lie between those of another, so whatever is met on the way is pushed.
    /// </summary>
    /// <param name="scale">Size of the pushing block's layer.</param>
    public static void PassAcrossLayers(
        GameEntity from,
        Vector3 place,
        float scale,
        Vector3Int direction
    )
    {
        foreach (var cell in from.blockVolume.Values)
        {
            Host.Current.Scene.Colliders.BoxAll(
                place + (Vector3)cell * scale,
                new(scale * 0.45f),
                direction,
                scale,
                met
            );
            foreach (var hit in met)
                if (
                    hit.Node.Get<BlockView>() is { IsLinked: true, LinkedEntity: var next }
                    && next != from
                )
                    Push(next, from, direction);
        }
    }

    static void Push(GameEntity next, GameEntity from, Vector3Int direction)
    {
        next.isMovedByOthers = from.isMovedByOthers;
        next.ReplaceBump(direction);
    }
}
