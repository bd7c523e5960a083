namespace Tormel.Game.Blocks.Looks;

/// <summary>
/// Where the cells of a pile lie on paper. The renderer photographs blocks for the interface from where a player first
/// sees a level, and without perspective, so several photographs fit together.
/// </summary>
public static class PaperView
{
    /// <summary>Free room around a photographed thing.</summary>
    const float Margin = 1.08f;

    static readonly Vector3 towardsPlayer = Vector3.Normalize(new(0.72f, 0.70f, -1));
    static readonly Vector3 right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, -towardsPlayer));
    static readonly Vector3 up = Vector3.Cross(-towardsPlayer, right);

    /// <summary>Width and height of the photograph of one block, in cells.</summary>
    public static float BlockSize { get; } = Margin * Math.Max(Reach(right), Reach(up));

    /// <summary>From a point of the pile to the paper, in cells, y down.</summary>
    public static Vector2 Project(Vector3 point) =>
        new(Vector3.Dot(point, right), -Vector3.Dot(point, up));

    /// <summary>What lies nearer to the eye is drawn later.</summary>
    public static float Nearness(Vector3 point) => Vector3.Dot(point, towardsPlayer);

    /// <summary>How long a cube of one cell is in a direction.</summary>
    static float Reach(Vector3 way) => MathF.Abs(way.X) + MathF.Abs(way.Y) + MathF.Abs(way.Z);
}
