/*
 * Measures, resizes and intersects rectangles. Distance rests on clamping a point into the
 * rectangle, and scaling rests on padding, so a change to either helper carries over to the
 * methods built on it.
 */
namespace Tormel.Library.Maths;

public static class RectExtensions
{
    /// <summary>
    /// A point inside comes back unchanged; one outside lands on the nearest edge or corner.
    /// </summary>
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
        // Strict on both axes: x ranges 0 to 2 and 2 to 4 give left 2 and right 2, so they do not
        // meet and the area stays default.
        var meet = right > left && top > bottom;
        area = meet ? new(left, bottom, right - left, top - bottom) : default;
        return meet;
    }
}
