namespace Tormel.Library.Maths;

public static class RectIntExtensions
{
    public static Vector2 GetRight(this RectInt rect, float extend = 0) =>
        rect.GetPositionInDirection(CardinalDirection.Right, extend);

    public static Vector2 GetUp(this RectInt rect, float extend = 0) =>
        rect.GetPositionInDirection(CardinalDirection.Up, extend);

    public static Vector2 GetLeft(this RectInt rect, float extend = 0) =>
        rect.GetPositionInDirection(CardinalDirection.Left, extend);

    public static Vector2 GetDown(this RectInt rect, float extend = 0) =>
        rect.GetPositionInDirection(CardinalDirection.Down, extend);

    /// <summary>Grows the rectangle itself, and returns it.</summary>
    public static RectInt Encapsulate(this ref RectInt rect, params ReadOnlySpan<Vector2Int> points)
    {
        foreach (var point in points)
            rect = Around(rect, point);
        return rect;
    }

    /// <summary>All cells of the rectangle, row by row from the bottom.</summary>
    public static IEnumerable<Vector2Int> GetPositionsWithin(this RectInt rect) =>
        new Vector2Int(rect.MaxX - rect.MinX, rect.MaxY - rect.MinY)
            .EnumerateMatrixPositions()
            .Select(cell => cell + new Vector2Int(rect.MinX, rect.MinY));

    /// <summary>The middle of a side, or a point so far outside of it.</summary>
    public static Vector2 GetPositionInDirection(
        this RectInt rect,
        CardinalDirection direction,
        float extend = 0
    )
    {
        var half = new Vector2(rect.MaxX - rect.MinX, rect.MaxY - rect.MinY) / 2;
        Vector2 way = direction.ToVector2Int();
        return new Vector2(rect.MinX, rect.MinY) + half + way * (half + new Vector2(extend));
    }

    /// <summary>Large enough to have the point as a corner or inside.</summary>
    static RectInt Around(RectInt rect, Vector2Int point)
    {
        var (x, y) = (Math.Min(rect.MinX, point.X), Math.Min(rect.MinY, point.Y));
        return new(x, y, Math.Max(rect.MaxX, point.X) - x, Math.Max(rect.MaxY, point.Y) - y);
    }
}
