namespace Tormel.Library.Maths;

public static class Vector2IntExtensions
{
    public static readonly Vector2Int MaxValue = new(int.MaxValue, int.MaxValue);
    public static readonly Vector2Int MinValue = new(int.MinValue, int.MinValue);

    public static Vector2Int PerpendicularClockwise(this Vector2Int v) => new(v.Y, -v.X);

    public static Vector2Int PerpendicularCounterClockwise(this Vector2Int v) => new(-v.Y, v.X);

    /// <summary>One step at most along each axis; a slanting one stays slanting.</summary>
    public static Vector2Int Normalized(this Vector2Int v) => new(Math.Sign(v.X), Math.Sign(v.Y));

    public static Vector2Int SwapAxis(this Vector2Int v) => new(v.Y, v.X);

    public static Vector2 ToVector2(this Vector2Int v) => v;

    public static Vector3 ToVector3XY(this Vector2Int v, float z = 0) => new(v.X, v.Y, z);

    public static Vector3 ToVector3XZ(this Vector2Int v, float y = 0) => new(v.X, y, v.Y);

    public static Vector3 ToVector3YZ(this Vector2Int v, float x = 0) => new(x, v.X, v.Y);

    public static Vector3Int ToVector3IntXY(this Vector2Int v, int z = 0) => new(v.X, v.Y, z);

    public static Vector3Int ToVector3IntXZ(this Vector2Int v, int y = 0) => new(v.X, y, v.Y);

    public static Vector3Int ToVector3IntYZ(this Vector2Int v, int x = 0) => new(x, v.X, v.Y);

    public static Vector2Int Abs(this Vector2Int v) => new(v.X.Abs(), v.Y.Abs());

    /// <summary>All cells of a board of this size, row by row from the bottom.</summary>
    public static IEnumerable<Vector2Int> EnumerateMatrixPositions(this Vector2Int size)
    {
        for (var y = 0; y < size.Y; y++)
        for (var x = 0; x < size.X; x++)
            yield return new(x, y);
    }

    /// <summary>Both corners belong to it.</summary>
    public static bool IsInBounds(this Vector2Int cell, Vector2Int min, Vector2Int max) =>
        cell.X >= min.X && cell.X <= max.X && cell.Y >= min.Y && cell.Y <= max.Y;

    /// <summary>Steps between two cells when none is slanting.</summary>
    public static int ManhattanDistance(this Vector2Int a, Vector2Int b) =>
        Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);

    /// <summary>They share a side.</summary>
    public static bool IsNeighbourOf(this Vector2Int cell, Vector2Int other) =>
        cell.ManhattanDistance(other) == 1;

    /// <summary>The cells to the right, above, to the left and below.</summary>
    public static Vector2Int[] GetCardinalSurrounding(this Vector2Int cell) =>
        [.. CardinalDirections.AllCcw.Select(direction => cell + direction.ToVector2Int())];

    public static Vector2Int SetX(this Vector2Int cell, int value) => cell with { X = value };

    public static Vector2Int SetY(this Vector2Int cell, int value) => cell with { Y = value };

    /// <summary>From the lowest to the highest cell; a single cell gives a size of 0.</summary>
    public static RectInt GetBounds(this IEnumerable<Vector2Int> cells)
    {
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
        return count == 0 ? sum : sum / count;
    }
}
