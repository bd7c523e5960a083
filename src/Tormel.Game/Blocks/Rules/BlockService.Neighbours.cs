namespace Tormel.Game.Blocks.Rules;

/// <summary>Which blocks stand next to another.</summary>
public static partial class BlockService
{
    static readonly HashSet<GameEntity> NeighboursBuffer = [];

    /// <summary>
    /// The blocks whose own cell is one step from this block's own cell. The next call fills the same set anew: copy
    /// it to keep it.
    /// </summary>
    public static HashSet<GameEntity> GetNeighboursOfBlock(
        GameEntity block,
        Group<GameEntity>? filterGroup = null
    ) => GetNeighboursOfBlock(Contexts.sharedInstance, block, filterGroup);

    public static HashSet<GameEntity> GetNeighboursOfBlock(
        Contexts contexts,
        GameEntity block,
        Group<GameEntity>? filterGroup = null
    )
    {
        filterGroup ??= contexts.game.GetGroup(BlockMatcher);
        NeighboursBuffer.Clear();
        foreach (var direction in Directions)
        foreach (
            var next in contexts.game.GetEntitiesWithOrientation(
                block.orientation.Position + direction
            )
        )
            if (filterGroup.Contains(next))
                NeighboursBuffer.Add(next);
        return NeighboursBuffer;
    }

    /// <summary>Whether every cell beside the block, across a direction, is taken.</summary>
    public static bool CheckIfSurrounded(
        GameEntity block,
        Vector3Int direction,
        IEnumerable<Vector3Int> occupied
    )
    {
        var volume = GetWorldVolume(block).ToHashSet();
        // A cell between two ends lies beside both, and one block there closes one side only.
        var open = volume
            .SelectMany(cell => GetPerpendicularAxes(direction).Select(side => cell + side))
            .Where(cell => !volume.Contains(cell))
            .ToList();
        foreach (var cell in occupied)
            open.Remove(cell);
        return open.Count == 0;
    }
}
