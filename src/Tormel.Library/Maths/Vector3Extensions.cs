/*
 * Offers for three float components what Vector2Extensions offers for two, plus quarter turns
 * within one plane and keeping a box between two corners. Methods return new values and leave the
 * vectors passed in unchanged. Component-wise clamping and the largest or smallest component go
 * through Pick, so its rules for NaN and for mixed-up limits hold here too. Conversions to Vector2
 * drop one axis.
 */
using static Tormel.Library.Maths.Pick;

namespace Tormel.Library.Maths;

public static class Vector3Extensions
{
    public static readonly Vector3 MaxValue = new(float.MaxValue);
    public static readonly Vector3 MinValue = new(float.MinValue);
    public static readonly Vector3 HalfOne = new(0.5f);

    /// <summary>
    /// Cuts both points to whole cells before measuring, so x values 1.1 and 1.9 are 0 apart, while
    /// 0.9 and 1.1 are 1 apart.
    /// </summary>
    public static int ManhattanDistanceInt(this Vector3 a, Vector3 b) =>
        a.ToVector3Int().ManhattanDistance(b.ToVector3Int());

    public static bool AreEpsilonEquals(this Vector3 a, Vector3 b) => (a - b).IsEpsilonEqualsZero();

    /// <summary>
    /// Holds only for a squared length of exactly 0, because float.Epsilon is the smallest positive
    /// float; this is no tolerance for rounding errors.
    /// </summary>
    public static bool IsEpsilonEqualsZero(this Vector3 a) => a.LengthSquared() < float.Epsilon;

    public static Vector3 Abs(this Vector3 v) => Vector3.Abs(v);

    /// <summary>
    /// The straight-line distance, which is not split by axis.
    /// </summary>
    public static float AbsDistance(this Vector3 a, Vector3 b) => Vector3.Distance(a, b);

    /// <summary>
    /// A component of 0 gives infinity and does not throw.
    /// </summary>
    public static Vector3 Reciprocal(this Vector3 v) => Vector3.One / v;

    /// <summary>
    /// A quarter turn in the xy plane that leaves z alone: (1, 0, 5) becomes (0, -1, 5). The result
    /// is therefore at right angles to the input only when z is 0. The XZ and YZ variants likewise
    /// keep their remaining axis.
    /// </summary>
    public static Vector3 PerpendicularClockwiseXY(this Vector3 v) => new(v.Y, -v.X, v.Z);

    public static Vector3 PerpendicularCounterClockwiseXY(this Vector3 v) => new(-v.Y, v.X, v.Z);

    /// <summary>
    /// Clockwise here takes +x to -z and +z to +x.
    /// </summary>
    public static Vector3 PerpendicularClockwiseXZ(this Vector3 v) => new(v.Z, v.Y, -v.X);

    public static Vector3 PerpendicularCounterClockwiseXZ(this Vector3 v) => new(-v.Z, v.Y, v.X);

    public static Vector3 PerpendicularClockwiseYZ(this Vector3 v) => new(v.X, v.Z, -v.Y);

    public static Vector3 PerpendicularCounterClockwiseYZ(this Vector3 v) => new(v.X, -v.Z, v.Y);

    public static Vector2 ToVector2XY(this Vector3 v) => new(v.X, v.Y);

    public static Vector2 ToVector2XZ(this Vector3 v) => new(v.X, v.Z);

    public static Vector2 XZ(this Vector3 v) => v.ToVector2XZ();

    /// <summary>
    /// Cuts each component towards zero, so -0.5 becomes 0; ToVector3IntRounded goes to a nearby
    /// whole number instead.
    /// </summary>
    public static Vector3Int ToVector3Int(this Vector3 v) => new((int)v.X, (int)v.Y, (int)v.Z);

    public static Vector3Int ToVector3IntRounded(this Vector3 v) =>
        new(v.X.ToIntRounded(), v.Y.ToIntRounded(), v.Z.ToIntRounded());

    /// <summary>
    /// Each axis is limited on its own; max wins when it lies below min, and a NaN component
    /// becomes max.
    /// </summary>
    public static Vector3 Clamp(this Vector3 value, Vector3 min, Vector3 max) =>
        new(
            Within(value.X, min.X, max.X),
            Within(value.Y, min.Y, max.Y),
            Within(value.Z, min.Z, max.Z)
        );

    public static Vector3 Multiply(this Vector3 first, Vector3 second) => first * second;

    public static Quaternion ToEulerQuaternion(this Vector3 degrees) =>
        Rotations.FromEuler(degrees);

    /// <summary>
    /// Compares signed values, so (-5, 1, 2) gives 2; Max in Vector3IntExtensions ignores the sign
    /// and gives 5.
    /// </summary>
    public static float MaxComponent(this Vector3 v) => Larger(v.X, Larger(v.Y, v.Z));

    public static float MinComponent(this Vector3 v) => Smaller(v.X, Smaller(v.Y, v.Z));

    public static Vector3 WithX(this Vector3 v, float value) => v with { X = value };

    public static Vector3 WithY(this Vector3 v, float value) => v with { Y = value };

    public static Vector3 WithZ(this Vector3 v, float value) => v with { Z = value };

    /// <summary>The mean; zero without any points.</summary>
    public static Vector3 GetCenter(this IEnumerable<Vector3> points)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var point in points)
            (sum, count) = (sum + point, count + 1);
        // At least 1, so that no points give zero and not NaN.
        return sum / Math.Max(1, count);
    }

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
        // With value 9, size 4 and pivot 0.5 the box reaches from 7 to 11. Against an upper limit
        // of 10 the correction is -1, so the value becomes 8.
        var lower = value - size * pivot;
        var upper = value + size * (Vector3.One - pivot);
        // Each correction is zero unless its side sticks out. The box has to fit between the
        // corners: if it is larger, both corrections apply on that axis and it still sticks out.
        return value
            + Vector3.Max(minValue - lower, Vector3.Zero)
            + Vector3.Min(maxValue - upper, Vector3.Zero);
    }

    /// <summary>The nearest of some points, the first of several; zero without any.</summary>
    public static Vector3 GetClosestElementToPosition(
        this IEnumerable<Vector3> points,
        Vector3 position
    ) => points.DefaultIfEmpty().MinBy(point => Vector3.DistanceSquared(point, position));

    /// <summary>As for flat rows: <see cref="Vector2Extensions.GetPositionWithPivotOffset"/>.</summary>
    public static Vector3 GetPositionWithPivotOffset(
        this Vector3 position,
        Vector3 pivot,
        Vector3 delta,
        int count,
        int index
    ) => position + delta * index - pivot * delta * (count - 1);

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
        // Within reach the target itself is returned, so repeated steps end exactly on it and not
        // a rounding error away. Otherwise the ratio shortens the way to the allowed step.
        var distance = Vector3.Distance(from, target);
        return distance <= maxMoveDistance || distance == 0
            ? target
            : from + (target - from) * (maxMoveDistance / distance);
    }

    /// <summary>The length of the way from point to point.</summary>
    public static float GetTotalDistance(this IReadOnlyList<Vector3> points)
    {
        // Stays 0 for fewer than two points.
        var sum = 0f;
        for (var i = 1; i < points.Count; i++)
            sum += Vector3.Distance(points[i - 1], points[i]);
        return sum;
    }

    /// <summary>
    /// Returns a copy with the new x; the result must be assigned for the change to count.
    /// </summary>
    public static Vector3 SetX(this Vector3 vector, float x) => vector with { X = x };

    public static Vector3 SetY(this Vector3 vector, float y) => vector with { Y = y };

    public static Vector3 SetZ(this Vector3 vector, float z) => vector with { Z = z };
}
