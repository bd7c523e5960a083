using System.Numerics;

namespace Tormel.Engine.Maths;

public static class RectExtensions
{
    public static Vector2 ClampPointToBounds(this Rect rect, Vector2 point) =>
        Vector2.Min(Vector2.Max(point, new(rect.MinX, rect.MinY)), new(rect.MaxX, rect.MaxY));

    /// <summary>0 inside.</summary>
    public static float DistanceTo(this Rect rect, Vector2 point) =>
        Vector2.Distance(rect.ClampPointToBounds(point), point);

    /// <summary>Larger or smaller about its middle.</summary>
    public static Rect Scale(this Rect rect, float scaleX, float scaleY) =>
        rect.AddPadding(new Vector2(scaleX - 1, scaleY - 1) * rect.Size);

    /// <summary>Half of the padding on each side.</summary>
    public static Rect AddPadding(this Rect rect, Vector2 padding) =>
        new(
            rect.X - padding.X / 2,
            rect.Y - padding.Y / 2,
            rect.Width + padding.X,
            rect.Height + padding.Y
        );

    public static Rect AddPadding(this Rect rect, float padding) =>
        rect.AddPadding(new Vector2(padding));

    /// <summary>What two rectangles share. Touching is not enough.</summary>
    public static bool Intersects(this Rect a, Rect b, out Rect area)
    {
        var (left, bottom) = (Math.Max(a.MinX, b.MinX), Math.Max(a.MinY, b.MinY));
        var (right, top) = (Math.Min(a.MaxX, b.MaxX), Math.Min(a.MaxY, b.MaxY));
        var meet = right > left && top > bottom;
        area = meet ? new(left, bottom, right - left, top - bottom) : default;
        return meet;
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
    public static RectInt Encapsulate(this RectInt rect, Vector2Int point)
    {
        var (x, y) = (Math.Min(rect.MinX, point.X), Math.Min(rect.MinY, point.Y));
        return new(x, y, Math.Max(rect.MaxX, point.X) - x, Math.Max(rect.MaxY, point.Y) - y);
    }
}
