namespace Tormel.Game.Blocks.Rules;

/// <summary>Where blocks are, where they go and what is in their way.</summary>
public static partial class BlockService
{
    /// <summary>Steps that a move looks ahead; a block with nothing in its way flies this far.</summary>
    public const int MoveOutThreshold = 30;

    public static readonly Vector3Int[] Directions =
    [
        Vector3Int.Right,
        Vector3Int.Left,
        Vector3Int.Up,
        Vector3Int.Down,
        Vector3Int.Forward,
        Vector3Int.Back,
    ];

    public static Vector3Int GetLocalMoveDirection(BlockData block) =>
        block.BlockType.GetLocalMoveDirections();

    /// <summary>Where a tap sends the block; zero for a block that stays.</summary>
    public static Vector3Int GetWorldMoveDirection(BlockData block) =>
        block.Turn.Turn(GetLocalMoveDirection(block));

    /// <summary>Where the block's front points, whatever its type.</summary>
    public static Vector3Int GetForward(BlockData block) => block.Turn.Forward;

    public static IEnumerable<Vector3Int> GetLocalVolume(BlockData block) =>
        block.BlockType.GetLocalVolume();

    public static IEnumerable<Vector3Int> GetWorldVolume(BlockData block)
    {
        var turn = block.Turn;
        foreach (var cell in block.BlockType.GetLocalVolume())
            yield return block.Position + turn.Turn(cell);
    }

    public static IEnumerable<Vector3Int> GetWorldVolume(
        IEnumerable<Vector3Int> localVolume,
        Vector3Int position,
        Quaternion rotation
    )
    {
        foreach (var cell in localVolume)
            yield return TormelUtil.RoundToInt(position + Vector3.Transform(cell, rotation));
    }

    /// <summary>The same without rounding, to place what is drawn.</summary>
    public static IEnumerable<Vector3> GetWorldVolume(
        IEnumerable<Vector3Int> localVolume,
        Vector3 position,
        Quaternion rotation
    )
    {
        foreach (var cell in localVolume)
            yield return position + Vector3.Transform(cell, rotation);
    }

    /// <summary>The four directions across an axis, in the order of <see cref="Directions"/>.</summary>
    public static IEnumerable<Vector3Int> GetPerpendicularAxes(Vector3Int vector) =>
        Directions.Where(d => d.X * vector.X + d.Y * vector.Y + d.Z * vector.Z == 0);
}
