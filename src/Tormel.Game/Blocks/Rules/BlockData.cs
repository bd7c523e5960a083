namespace Tormel.Game.Blocks.Rules;

/// <summary>One block of a level's layout.</summary>
public record struct BlockData
{
    /// <summary>There are 24 ways to put a block, and each can be written in several ways.</summary>
    const int MostKnownTurns = 200;

    [ThreadStatic]
    static Dictionary<Quaternion, Vector3Int>? knownTurns;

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
        set => SnappedEulerRotation = QuarterTurnsOf(value);
    }

    /// <summary>Angles take long to work out, and a pile is noted anew with each block that leaves it.</summary>
    static Vector3Int QuarterTurnsOf(Quaternion rotation)
    {
        var known = knownTurns ??= [];
        if (known.TryGetValue(rotation, out var turns))
            return turns;
        if (known.Count == MostKnownTurns)
            known.Clear();
        return known[rotation] = TormelUtil.RoundToInt(rotation.ToEuler() / 90);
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
