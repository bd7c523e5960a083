namespace Tormel.Game.Blocks.Rules;

/// <summary>Where the blocks in play are.</summary>
public static partial class BlockService
{
    static readonly HashSet<Vector3Int> ownCells = [];
    static readonly HashSet<Vector3Int> otherCells = [];

    /// <summary>A block in play.</summary>
    public static readonly Matcher<GameEntity> BlockMatcher = GameMatcher
        .AllOf(GameMatcher.BlockVolume, GameMatcher.Orientation)
        .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed);

    static Group<GameEntity> InPlay => Contexts.sharedInstance.game.GetGroup(BlockMatcher);

    public static Vector3Int GetWorldMoveDirection(GameEntity block) =>
        block.hasMoveDirection
            ? TormelUtil.Rotate(block.moveDirection.Value, block.orientation.Rotation)
            : Vector3Int.Zero;

    /// <summary>Adds the cells that a block covers.</summary>
    public static void AddWorldVolume(GameEntity block, HashSet<Vector3Int> cells)
    {
        var origin = block.orientation.Position;
        var rotation = block.orientation.Rotation;
        foreach (var cell in block.blockVolume.Values)
            cells.Add(
                cell == Vector3Int.Zero
                    ? origin
                    : origin + TormelUtil.RotateAndRound(cell, rotation)
            );
    }

    /// <summary>The block in play that covers a cell.</summary>
    public static GameEntity? FindEntityAtPosition(IEnumerable<GameEntity> blocks, Vector3Int cell)
    {
        foreach (var block in blocks)
        {
            ownCells.Clear();
            AddWorldVolume(block, ownCells);
            if (ownCells.Contains(cell))
                return block;
        }
        return null;
    }

    /// <summary>The block in play whose own cell this is.</summary>
    public static GameEntity? GetBlockEntityAtPosition(Vector3Int cell)
    {
        foreach (var entity in Contexts.sharedInstance.game.GetEntitiesWithOrientation(cell))
            if (entity.hasBlockType)
                return entity;
        return null;
    }
}
