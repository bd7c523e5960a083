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
            rect = RectExtensions.Encapsulate(rect, point);
        return rect;
    }
}
