using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>A box of whole cells: its lowest cell, and how far the highest lies from it.</summary>
public readonly record struct BoundsInt(Vector3Int Position, Vector3Int Size)
{
    public Vector3Int Min => Position;
    public Vector3Int Max => Position + Size;
}

public static partial class Vector3IntExtensions
{
    public static Vector2Int XZ(this Vector3Int cell) => new(cell.X, cell.Z);

    public static Vector3Int SetX(this Vector3Int cell, int value) => cell with { X = value };

    public static Vector3Int SetY(this Vector3Int cell, int value) => cell with { Y = value };

    public static Vector3Int SetZ(this Vector3Int cell, int value) => cell with { Z = value };

    /// <summary>From the lowest to the highest cell; a single cell gives a size of 0.</summary>
    public static BoundsInt GetBounds(this IEnumerable<Vector3Int> cells)
    {
        var min = new Vector3Int(int.MaxValue, int.MaxValue, int.MaxValue);
        var max = new Vector3Int(int.MinValue, int.MinValue, int.MinValue);
        foreach (var cell in cells)
        {
            min = new(Math.Min(min.X, cell.X), Math.Min(min.Y, cell.Y), Math.Min(min.Z, cell.Z));
            max = new(Math.Max(max.X, cell.X), Math.Max(max.Y, cell.Y), Math.Max(max.Z, cell.Z));
        }
        return new(min, max - min);
    }

    /// <summary>The mean of the cells, or zero without any.</summary>
    public static Vector3 GetCenter(this IEnumerable<Vector3Int> cells)
    {
        var sum = Vector3.Zero;
        var count = 0;
        foreach (var cell in cells)
        {
            sum += cell;
            count++;
        }
        return count == 0 ? sum : sum / count;
    }

    /// <summary>The largest of the three components, whatever their sign.</summary>
    public static float Max(this Vector3 vector) =>
        MathF.Max(MathF.Abs(vector.X), MathF.Max(MathF.Abs(vector.Y), MathF.Abs(vector.Z)));

    /// <summary>The length of the way through the points.</summary>
    public static float GetTotalLength(this IEnumerable<Vector3> points)
    {
        var previous = points.First();
        var length = 0f;
        foreach (var point in points)
        {
            length += Vector3.Distance(previous, point);
            previous = point;
        }
        return length;
    }
}
