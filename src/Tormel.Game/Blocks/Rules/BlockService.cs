using System.Diagnostics.CodeAnalysis;

namespace Tormel.Game.Blocks.Rules;

/// <summary>Where the blocks in play are.</summary>
public static partial class BlockService
{
    static readonly HashSet<Vector3Int> ownCells = [];

    /// <summary>A block in play.</summary>
    public static readonly Matcher<GameEntity> BlockMatcher = GameMatcher
        .AllOf(GameMatcher.BlockVolume, GameMatcher.Orientation)
        .NoneOf(GameMatcher.MovedOut, GameMatcher.Destroyed);

    /// <summary>All blocks in play.</summary>
    public static Group<GameEntity> BlockGroup =>
        Contexts.sharedInstance.game.GetGroup(BlockMatcher);

    public static bool IsCoinBlock(GameEntity entity) => Is(entity, BlockType.CoinBlock1x1);

    public static bool IsContagiousBlock(GameEntity entity) =>
        Is(entity, BlockType.ContagiousBlock);

    public static bool IsLinkedBlock(GameEntity entity) =>
        entity.hasBlockType && entity.blockType.Value.IsLinkedBlock();

    /// <summary>Explosions and turning blocks leave these alone.</summary>
    public static bool IsInvulnerableBlock(GameEntity entity) => BlockRoles.IsInvulnerable(entity);

    /// <summary>Takes the block out of the picture at once.</summary>
    public static void Hide(GameEntity block)
    {
        if (block.hasView)
            block.view.Value.Node.Active = false;
    }

    /// <summary>Where a tap sends the block; zero for a block that stays.</summary>
    public static Vector3Int GetWorldMoveDirection(GameEntity block) =>
        block.hasMoveDirection
            ? TormelUtil.Rotate(block.moveDirection.Value, block.orientation.Rotation)
            : Vector3Int.Zero;

    public static IEnumerable<Vector3Int> GetWorldVolume(GameEntity block)
    {
        foreach (var cell in block.blockVolume.Values)
            yield return WorldCell(block, cell);
    }

    /// <summary>The block as layouts and saved levels write it down.</summary>
    public static BlockData GetRecord(GameEntity block) =>
        new(block.orientation.Position, block.blockType.Value)
        {
            Rotation = block.orientation.Rotation,
        };

    /// <summary>Adds the cells that a block covers.</summary>
    public static void AddWorldVolume(GameEntity block, HashSet<Vector3Int> cells)
    {
        foreach (var cell in block.blockVolume.Values)
            cells.Add(WorldCell(block, cell));
    }

    /// <summary>The cells of all blocks in play; a cell comes once for each block that covers it.</summary>
    public static IEnumerable<Vector3Int> GetOccupied(Contexts contexts)
    {
        foreach (var block in contexts.game.GetGroup(BlockMatcher))
        foreach (var cell in block.blockVolume.Values)
            yield return WorldCell(block, cell);
    }

    /// <summary>The cells in which gift boxes hang.</summary>
    public static HashSet<Vector3Int> GetCustomBlockedPositions(
        GameContext game,
        int? endlessLayer = null
    )
    {
        var cells = new HashSet<Vector3Int>();
        foreach (var box in game.GetGroup(GameMatcher.GiftBox))
        {
            if (box.isDestroyed || endlessLayer is { } layer && !IsOnLayer(box, layer))
                continue;
            if (box.hasOrientation)
                cells.Add(box.orientation.Position);
            else if (box.hasPosition3)
                cells.Add(TormelUtil.RoundToInt(box.position3.Value));
        }
        return cells;
    }

    /// <summary>The first of the blocks that covers a cell.</summary>
    public static GameEntity? FindEntityAtPosition(
        IEnumerable<GameEntity> blocks,
        Vector3Int cell,
        int? endlessLayer = null
    )
    {
        foreach (var block in blocks)
            if ((endlessLayer is not { } layer || IsOnLayer(block, layer)) && Covers(block, cell))
                return block;
        return null;
    }

    /// <summary>Finds the block in play whose own cell this is.</summary>
    public static bool TryGetBlockEntityAtPosition(
        Vector3Int cell,
        [NotNullWhen(true)] out GameEntity? block
    ) => GetBlockAtPosition(Contexts.sharedInstance, cell, out block);

    public static bool GetBlockAtPosition(
        Contexts contexts,
        Vector3Int cell,
        [NotNullWhen(true)] out GameEntity? block
    )
    {
        block = null;
        foreach (var entity in contexts.game.GetEntitiesWithOrientation(cell))
        {
            block = entity;
            break;
        }
        return block != null;
    }

    static bool Covers(GameEntity block, Vector3Int cell)
    {
        foreach (var local in block.blockVolume.Values)
            if (WorldCell(block, local) == cell)
                return true;
        return false;
    }

    static Vector3Int WorldCell(GameEntity block, Vector3Int local) =>
        local == Vector3Int.Zero
            ? block.orientation.Position
            : block.orientation.Position
                + TormelUtil.RotateAndRound(local, block.orientation.Rotation);

    static bool IsOnLayer(GameEntity entity, int layer) =>
        entity.hasEndlessLayer && entity.endlessLayer.Value == layer;

    static bool Is(GameEntity entity, BlockType type) =>
        entity.hasBlockType && entity.blockType.Value == type;
}
