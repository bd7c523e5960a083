/*
 * Converts, measures and edits integer vectors, and adds a few helpers for float vectors.
 * ManhattanDistance builds on DistanceAbs, which in turn builds on Abs. Conversions to two
 * components drop the third.
 */
namespace Tormel.Library.Maths;

public static class Vector3IntExtensions
{
    public static readonly Vector3Int MaxValue = new(int.MaxValue, int.MaxValue, int.MaxValue);
    public static readonly Vector3Int MinValue = new(int.MinValue, int.MinValue, int.MinValue);

    public static Vector3Int Abs(this Vector3Int v) => new(v.X.Abs(), v.Y.Abs(), v.Z.Abs());

    public static Vector3Int SwapXZ(this Vector3Int v) => new(v.Z, v.Y, v.X);

    /// <summary>
    /// Exchanges y and z, so (1, 2, 3) becomes (1, 3, 2); doing it twice restores the vector.
    /// </summary>
    public static Vector3 ToVector3XZY(this Vector3 v) => new(v.X, v.Z, v.Y);

    public static Vector3Int Sign(this Vector3Int v) =>
        new(Math.Sign(v.X), Math.Sign(v.Y), Math.Sign(v.Z));

    public static Vector3 ToVector3(this Vector3Int v) => v;

    public static Vector2 ToVector2XY(this Vector3Int v) => new(v.X, v.Y);

    public static Vector2Int ToVector2IntXY(this Vector3Int v) => new(v.X, v.Y);

    public static Vector2 ToVector2XZ(this Vector3Int v) => new(v.X, v.Z);

    public static Vector2Int ToVector2IntXZ(this Vector3Int v) => new(v.X, v.Z);

    public static Vector3Int DistanceAbs(this Vector3Int a, Vector3Int b) => (b - a).Abs();

    /// <summary>
    /// From (1, 2, 3) to (4, 0, 3) the way is (3, 2, 0), which makes 5.
    /// </summary>
    public static int ManhattanDistance(this Vector3Int a, Vector3Int b)
    {
        var way = a.DistanceAbs(b);
        return way.X + way.Y + way.Z;
    }

    /// <summary>The length of the way through the points.</summary>
    public static float GetTotalLength(this IEnumerable<Vector3> points)
    {
        // Throws on an empty sequence. It also starts an enumeration of its own before the loop,
        // so the sequence must give the same points twice.
        var previous = points.First();
        var length = 0f;
        // The first round measures the first point against itself and adds 0.
        foreach (var point in points)
        {
            length += Vector3.Distance(previous, point);
            previous = point;
        }
        return length;
    }

    public static Vector2Int XZ(this Vector3Int cell) => new(cell.X, cell.Z);

    public static Vector3Int SetX(this Vector3Int cell, int value) => cell with { X = value };

    public static Vector3Int SetY(this Vector3Int cell, int value) => cell with { Y = value };

    public static Vector3Int SetZ(this Vector3Int cell, int value) => cell with { Z = value };

    /// <summary>The largest of the three components, whatever their sign.</summary>
    public static float Max(this Vector3 vector) =>
        MathF.Max(MathF.Abs(vector.X), MathF.Max(MathF.Abs(vector.Y), MathF.Abs(vector.Z)));
}
