namespace Tormel.Game.Blocks.Rules;

/// <summary>One block of a level's layout.</summary>
public record struct BlockData
{
    /// <summary>The cell of the block's origin.</summary>
    public Vector3Int Position { get; set; }

    /// <summary>How often it was turned by 90 degrees, for each axis.</summary>
    public Vector3Int SnappedEulerRotation { get; set; }
    public BlockType BlockType { get; set; }

    /// <summary>0 shows the type's usual model, n its variant n - 1.</summary>
    public int ModelOverride { get; set; }

    public BlockData(Vector3Int position, BlockType type, Vector3Int quarterTurns = default)
    {
        Position = position;
        BlockType = type;
        SnappedEulerRotation = quarterTurns;
    }

    [System.Text.Json.Serialization.JsonIgnore]
    public Quaternion Rotation
    {
        readonly get => Rotations.FromEuler((Vector3)SnappedEulerRotation * 90);
        set => SnappedEulerRotation = TormelUtil.RoundToInt(value.ToEuler() / 90);
    }

    [System.Text.Json.Serialization.JsonIgnore]
    public readonly bool ReturnsToOrigin => BlockType.IsReturningToOrigin();

    internal readonly QuarterTurn Turn => QuarterTurn.FromCounts(SnappedEulerRotation);

    /// <summary>The model is looks only: it makes no other block.</summary>
    public readonly bool Equals(BlockData other) =>
        Position == other.Position
        && SnappedEulerRotation == other.SnappedEulerRotation
        && BlockType == other.BlockType;

    public override readonly int GetHashCode() =>
        (Hash(Position) * 397 ^ Hash(SnappedEulerRotation)) * 397 ^ (int)BlockType;

    static int Hash(Vector3Int v) => v.X ^ v.Y << 4 ^ v.Y >> 28 ^ v.Z >> 4 ^ v.Z << 28;
}
