namespace Tormel.Library.Maths;

public static class BoundsExtensions
{
    public static readonly Bounds PositiveInfinity = new(default, new(float.PositiveInfinity));
    public static readonly Bounds NegativeInfinity = new(default, new(float.NegativeInfinity));

    public static Rect ToRect(this Bounds bounds) => bounds.ToRectXY();

    /// <summary>Cuts off what isn't whole: right only for boxes that stand on cells.</summary>
    public static RectInt ToRectIntXYUnsafe(this Bounds bounds) =>
        new((int)bounds.Min.X, (int)bounds.Min.Y, (int)bounds.Size.X, (int)bounds.Size.Y);

    /// <summary>A corner of the other box lies in this one. Boxes that only cross don't count.</summary>
    public static bool IntersectsBounds(this Bounds bounds, Bounds target) =>
        bounds.Contains(target.Min) || bounds.Contains(target.Max);
}
