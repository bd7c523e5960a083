namespace Tormel.Engine.Maths;

public static partial class Vector2IntExtensions
{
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
}
