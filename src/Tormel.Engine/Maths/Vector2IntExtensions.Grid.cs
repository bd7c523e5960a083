/*
 * Helpers for grid cells and flat points: copies with one coordinate changed, the bounds and mean
 * of a set of cells, quarter turns, and flipping or scaling of points. The cell helpers and the
 * turns return new values, while MirrorVertical and Scale overwrite the point or array they are
 * given.
 */
using System.Numerics;

namespace Tormel.Engine.Maths;

public static partial class Vector2IntExtensions
{
    public static Vector2Int SetX(this Vector2Int cell, int value) => cell with { X = value };

    public static Vector2Int SetY(this Vector2Int cell, int value) => cell with { Y = value };

    /// <summary>From the lowest to the highest cell; a single cell gives a size of 0.</summary>
    public static RectInt GetBounds(this IEnumerable<Vector2Int> cells)
    {
        // Starting at the opposite extremes lets the first cell set both corners. Cells (2, 5) and
        // (4, 1) give position (2, 1) and size (2, 4), so MaxX is the highest cell's own x, which
        // RectInt.Contains leaves out.
        var min = new Vector2Int(int.MaxValue, int.MaxValue);
        var max = new Vector2Int(int.MinValue, int.MinValue);
        foreach (var cell in cells)
        {
            min = new(Math.Min(min.X, cell.X), Math.Min(min.Y, cell.Y));
            max = new(Math.Max(max.X, cell.X), Math.Max(max.Y, cell.Y));
        }
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    /// <summary>The mean of the cells, or zero without any.</summary>
    public static Vector2 GetCenter(this IEnumerable<Vector2Int> cells)
    {
        var sum = Vector2.Zero;
        var count = 0;
        foreach (var cell in cells)
        {
            sum += cell;
            count++;
        }
        // Without cells the zero sum is returned, as 0 / 0 would give NaN.
        return count == 0 ? sum : sum / count;
    }

    public static Vector2 RotateCCW(this Vector2 vector) => new(-vector.Y, vector.X);

    public static Vector2 RotateCW(this Vector2 vector) => new(vector.Y, -vector.X);

    /// <summary>Moves the point's origin to the anchor and turns y over.</summary>
    public static void MirrorVertical(this ref Vector2 point, Vector2 anchor) =>
        point = new(point.X - anchor.X, anchor.Y - point.Y);

    public static void MirrorVertical(this Vector2[] points, Vector2 anchor)
    {
        // By reference, so that the array's own elements change and not copies.
        foreach (ref var point in points.AsSpan())
            point.MirrorVertical(anchor);
    }

    public static void Scale(this ref Vector2 point, float factor) => point *= factor;

    public static void Scale(this Vector2[] points, float factor)
    {
        foreach (ref var point in points.AsSpan())
            point *= factor;
    }
}
