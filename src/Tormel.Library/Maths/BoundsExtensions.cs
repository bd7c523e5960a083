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

    /// <summary>The box as it looks from the front.</summary>
    public static Rect ToRectXY(this Bounds bounds) =>
        new(bounds.Min.X, bounds.Min.Y, bounds.Size.X, bounds.Size.Y);

    /// <summary>The box as it looks from above.</summary>
    public static Rect ToRectXZ(this Bounds bounds) =>
        new(bounds.Min.X, bounds.Min.Z, bounds.Size.X, bounds.Size.Z);

    public static bool ContainsBounds(this Bounds bounds, Bounds target) =>
        bounds.Contains(target.Min) && bounds.Contains(target.Max);

    /// <summary>Where in the box the origin lies: 0 at the lower corner, 1 at the upper.</summary>
    public static Vector3 GetPivot(this Bounds bounds) =>
        new Vector3(0.5f) - bounds.Center.Divide(bounds.Size);

    /// <summary>The smallest box around some boxes; an empty one at the origin without any.</summary>
    public static Bounds GetBounds(this IEnumerable<Bounds> boxes) =>
        boxes.SelectMany(box => new[] { box.Min, box.Max }).GetBounds();
}
