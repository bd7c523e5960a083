using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>A box of whole cells: its lowest cell, and how far the highest lies from it.</summary>
public readonly record struct BoundsInt(Vector3Int Position, Vector3Int Size)
{
    public Vector3Int Min => Position;
    public Vector3Int Max => Position + Size;
}

public static class Vector3IntExtensions
{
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
}
