using System.Numerics;

namespace Tormel.Engine.Maths;

public static class Vector3Extensions
{
    /// <summary>The smallest box around the points; an empty one at the origin without any.</summary>
    public static Bounds GetBounds(this IEnumerable<Vector3> points)
    {
        Bounds? bounds = null;
        foreach (var point in points)
            bounds = bounds?.Encapsulate(point) ?? new(point, Vector3.Zero);
        return bounds ?? default;
    }
}
