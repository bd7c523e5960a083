namespace Tormel.Game.Blocks.Rules;

public static class BlockTypeExtensions
{
    static readonly Vector3Int V3Forward = new(0, 0, 1);

    static readonly Vector3Int[] none = [];
    static readonly Vector3Int[] single = [new(0, 0, 0)];
    static readonly Vector3Int[] oneBehind = [new(0, 0, 0), new(0, 0, -1)];
    static readonly Vector3Int[] oneBeside = [new(0, 0, 0), new(-1, 0, 0)];
    static readonly Vector3Int[] square =
    [
        new(0, 0, 0),
        new(0, -1, 0),
        new(0, 0, -1),
        new(0, -1, -1),
    ];

    // A linked block is two ends on a thin bar; other blocks fit between them.
    static readonly Vector3Int[] linked3 = [new(0, 0, 0), new(2, 0, 0)];
    static readonly Vector3Int[] linked4 = [new(0, 0, 0), new(3, 0, 0)];
    static readonly Vector3Int[] linked5 = [new(0, 0, 0), new(4, 0, 0)];

    /// <summary>The block's cells as it stands unturned, its origin first.</summary>
    public static Vector3Int[] GetLocalVolume(this BlockType type) => [.. LocalCells(type)];

    /// <summary>Where a tap sends the unturned block; zero for a block that stays.</summary>
    public static Vector3Int GetLocalMoveDirections(this BlockType type) =>
        (int)type is >= 200 and <= 399 ? V3Forward : Vector3Int.Zero;

    public static bool IsReturningToOrigin(this BlockType type) =>
        type
            is BlockType.Custom_R
                or BlockType.Fwd1X1_R
                or BlockType.Fwd1X2_R
                or BlockType.FwdBck1X1_R
                or BlockType.FwdBck1X2_R;

    public static bool IsLinkedBlock(this BlockType type) =>
        type is BlockType.Linked3 or BlockType.Linked4 or BlockType.Linked5;

    /// <summary>The same cells without a copy, for code that only reads them.</summary>
    internal static ReadOnlySpan<Vector3Int> LocalCells(BlockType type) =>
        type switch
        {
            BlockType.Custom or BlockType.Custom_R => none,
            BlockType.Static1X1
            or BlockType.CoinBlock1x1
            or BlockType.GoldenBlock1x1
            or BlockType.TokenBlock1x1
            or BlockType.TrappedCharacterBlock1x1
            or BlockType.Fwd1X1
            or BlockType.Fwd1X1_R
            or BlockType.FwdBck1X1
            or BlockType.FwdBck1X1_R
            or BlockType.ContagiousBlock => single,
            BlockType.Static1X2
            or BlockType.Fwd1X2
            or BlockType.Fwd1X2_R
            or BlockType.FwdBck1X2
            or BlockType.FwdBck1X2_R => oneBehind,
            BlockType.Fwd2X1 => oneBeside,
            BlockType.Fwd2X2 => square,
            BlockType.Linked3 => linked3,
            BlockType.Linked4 => linked4,
            BlockType.Linked5 => linked5,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No such block type."),
        };
}
