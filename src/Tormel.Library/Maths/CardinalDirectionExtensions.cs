namespace Tormel.Library.Maths;

public static class CardinalDirectionExtensions
{
    // The arithmetic of two directions stands with the directions themselves.

    public static IEnumerable<CardinalDirection> AddDirection(
        this IEnumerable<CardinalDirection> directions,
        CardinalDirection other
    ) => directions.Select(direction => direction.AddDirection(other));

    public static IEnumerable<CardinalDirection> SubtractDirection(
        this IEnumerable<CardinalDirection> directions,
        CardinalDirection other
    ) => directions.Select(direction => direction.SubtractDirection(other));

    public static Vector2 RotateByDirection(this Vector2 v, CardinalDirection direction)
    {
        for (var turn = 0; turn < (int)direction; turn++)
            v = v.RotateCCW();
        return v;
    }

    public static IEnumerable<Vector2Int> RotateByDirection(
        this IEnumerable<Vector2Int> cells,
        CardinalDirection direction
    ) => cells.Select(cell => cell.RotateByDirection(direction));

    public static CardinalDirection RoundToDirection(this Vector2Int v) =>
        ((Vector2)v).RoundToDirection();
}
