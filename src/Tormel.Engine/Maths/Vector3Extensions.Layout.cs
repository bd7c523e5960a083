using System.Numerics;

namespace Tormel.Engine.Maths;

public static partial class Vector3Extensions
{
    /// <summary>As for flat rows: <see cref="Vector2Extensions.GetPositionWithPivotOffset"/>.</summary>
    public static Vector3 GetPositionWithPivotOffset(
        this Vector3 position,
        Vector3 pivot,
        Vector3 delta,
        int count,
        int index
    ) => position + delta * index - pivot * delta * (count - 1);

    /// <summary>Moves a box so that it lies between two corners.</summary>
    /// <param name="pivot">Where in the box its position is: 0 at the lower corner, 1 at the upper.</param>
    public static Vector3 ClampSizePivot(
        this Vector3 value,
        Vector3 size,
        Vector3 pivot,
        Vector3 minValue,
        Vector3 maxValue
    )
    {
        var lower = value - size * pivot;
        var upper = value + size * (Vector3.One - pivot);
        return value
            + Vector3.Max(minValue - lower, Vector3.Zero)
            + Vector3.Min(maxValue - upper, Vector3.Zero);
    }

    /// <summary>A part that would be divided by zero is 0.</summary>
    public static Vector3 Divide(this Vector3 numerator, Vector3 denominator) =>
        new(
            MathExtensions.Divide(numerator.X, denominator.X),
            MathExtensions.Divide(numerator.Y, denominator.Y),
            MathExtensions.Divide(numerator.Z, denominator.Z)
        );

    /// <summary>A step towards a point that never goes beyond it.</summary>
    public static Vector3 MoveTowards(this Vector3 from, Vector3 target, float maxMoveDistance)
    {
        var distance = Vector3.Distance(from, target);
        return distance <= maxMoveDistance || distance == 0
            ? target
            : from + (target - from) * (maxMoveDistance / distance);
    }

    /// <summary>The length of the way from point to point.</summary>
    public static float GetTotalDistance(this IReadOnlyList<Vector3> points)
    {
        var sum = 0f;
        for (var i = 1; i < points.Count; i++)
            sum += Vector3.Distance(points[i - 1], points[i]);
        return sum;
    }

    /// <summary>The nearest of some points, the first of several; zero without any.</summary>
    public static Vector3 GetClosestElementToPosition(
        this IEnumerable<Vector3> points,
        Vector3 position
    ) => points.MinBy(point => Vector3.DistanceSquared(point, position));
}
