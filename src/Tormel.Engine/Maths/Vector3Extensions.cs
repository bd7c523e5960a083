using System.Numerics;

namespace Tormel.Engine.Maths;

public static partial class Vector3Extensions
{
    public static Vector3 SetX(this Vector3 vector, float x) => vector with { X = x };

    public static Vector3 SetY(this Vector3 vector, float y) => vector with { Y = y };

    public static Vector3 SetZ(this Vector3 vector, float z) => vector with { Z = z };

    /// <summary>The smallest box around the points; an empty one at the origin without any.</summary>
    public static Bounds GetBounds(this IEnumerable<Vector3> points)
    {
        Bounds? bounds = null;
        foreach (var point in points)
            bounds = bounds?.Encapsulate(point) ?? new(point, Vector3.Zero);
        return bounds ?? default;
    }
}
