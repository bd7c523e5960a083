/*
 * Gathers arithmetic on float pairs: building and measuring angles, turning, clamping, bounding
 * and averaging points, stepping towards a target, and moving components into 3D or integer
 * vectors. Angles count counter-clockwise from the right, in degrees unless the name says radians.
 * Slerp turns with Rotate, which takes its sine and cosine from DirectionFromAngle, so that method
 * sets the convention for both. Component-wise minimum, maximum and clamping go through Pick,
 * where the second argument wins on NaN, so argument order matters. Several methods are second
 * names that only forward.
 */
using static Tormel.Library.Maths.Pick;

namespace Tormel.Library.Maths;

public static class Vector2Extensions
{
    public static readonly Vector2 MaxValue = new(float.MaxValue);
    /// <summary>
    /// The most negative finite float in both components, not the smallest positive one; GetBounds
    /// starts its upper corner from it.
    /// </summary>
    public static readonly Vector2 MinValue = new(float.MinValue);
    public static readonly Vector2 HalfOne = new(0.5f);

    public static bool AreEpsilonEquals(this Vector2 a, Vector2 b) =>
        (a - b).IsMagnitudeEpsilonEqualsZero();

    /// <summary>
    /// float.Epsilon is the smallest positive float, so only a squared length of exactly 0 passes.
    /// Components so tiny that their squares underflow count as zero too; NaN does not pass.
    /// </summary>
    public static bool IsMagnitudeEpsilonEqualsZero(this Vector2 a) =>
        a.LengthSquared() < float.Epsilon;

    /// <summary>
    /// Has no start value, so an empty sequence throws, unlike GetCenter, which returns zero.
    /// </summary>
    public static Vector2 MinComponents(this IEnumerable<Vector2> vectors) =>
        vectors.Aggregate(MinElements);

    public static Vector2 MaxComponents(this IEnumerable<Vector2> vectors) =>
        vectors.Aggregate(MaxElements);

    /// <summary>
    /// Lets callers write var (x, y) = vector.
    /// </summary>
    public static void Deconstruct(this Vector2 v, out float x, out float y) => (x, y) = (v.X, v.Y);

    public static Vector2 WithX(this Vector2 v, float x) => v with { X = x };

    public static Vector2 WithY(this Vector2 v, float y) => v with { Y = y };

    public static Vector2 DirectionFromAngleDegrees(float degrees) => DirectionFromAngle(degrees);

    /// <summary>Counter-clockwise from the right.</summary>
    public static float AngleRadiansFromDirection(this Vector2 direction) =>
        MathF.Atan2(direction.Y, direction.X);

    /// <summary>
    /// Lies between -180 and 180, so straight down is -90 and not 270.
    /// </summary>
    public static float AngleDegreesFromDirection(this Vector2 direction) =>
        direction.AngleFromDirection();

    /// <summary>The direction of the way from one point to another.</summary>
    public static float AngleRadiansBetween(this Vector2 from, Vector2 to) =>
        (to - from).AngleRadiansFromDirection();

    public static float AngleDegreesBetween(this Vector2 from, Vector2 to) => from.AngleBetween(to);

    public static Vector2 RotateDegrees(this Vector2 v, float degrees) => v.Rotate(degrees);

    /// <summary>
    /// Turns and stretches the first vector towards the second. It always turns counter-clockwise, on whichever side the
    /// second one lies.
    /// </summary>
    public static Vector2 Slerp(this Vector2 a, Vector2 b, float factor)
    {
        // The product of both lengths, taken with a single square root; it divides the dot product
        // below to give the cosine.
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        // A vector of almost no length has no direction, so the angle is 0 instead of a division
        // by zero. The clamp keeps rounding errors from pushing the cosine past 1, where Acos
        // returns NaN. Acos yields 0 to 180 without a side.
        var angle =
            lengths < 1e-15f
                ? 0
                : float.RadiansToDegrees(
                    MathF.Acos(Math.Clamp(Vector2.Dot(a, b) / lengths, -1, 1))
                );
        // Only the length uses the clamped factor; the angle below takes it as given, so a factor
        // of 2 turns twice as far but stops at the length of b.
        var length = float.Lerp(a.Length(), b.Length(), Math.Clamp(factor, 0, 1));
        // From (2, 0) to (0, 4) at 0.5 the angle is 90 and the length 3, so the result is 3 long
        // at 45 degrees. If a is almost zero, the result is zero whatever b is.
        return a.Rotate(angle * factor).NormalizedOrZero() * length;
    }

    /// <summary>
    /// Where either component is NaN, the one from b is taken, so the value to fall back on belongs
    /// second.
    /// </summary>
    public static Vector2 MaxElements(this Vector2 a, Vector2 b) =>
        new(Larger(a.X, b.X), Larger(a.Y, b.Y));

    public static Vector2 MinElements(this Vector2 a, Vector2 b) =>
        new(Smaller(a.X, b.X), Smaller(a.Y, b.Y));

    public static float MaxComponent(this Vector2 v) => Larger(v.X, v.Y);

    public static float MinComponent(this Vector2 v) => Smaller(v.X, v.Y);

    public static Vector2 Abs(this Vector2 v) => Vector2.Abs(v);

    public static Vector2 SwapAxis(this Vector2 v) => new(v.Y, v.X);

    public static Vector2 FlipX(this Vector2 v) => new(-v.X, v.Y);

    public static Vector2 FlipY(this Vector2 v) => new(v.X, -v.Y);

    public static Vector2 PerpendicularClockwise(this Vector2 v) => v.RotateCW();

    public static Vector2 PerpendicularCounterClockwise(this Vector2 v) => v.RotateCCW();

    public static Vector3 ToVector3XY(this Vector2 v, float z = 0) => new(v, z);

    /// <summary>
    /// The second component lands in z: (1, 2) becomes (1, y, 2).
    /// </summary>
    public static Vector3 ToVector3XZ(this Vector2 v, float y = 0) => new(v.X, y, v.Y);

    public static Vector3 XZ(this Vector2 v, float y = 0) => v.ToVector3XZ(y);

    public static Vector3 ToVector3YZ(this Vector2 v, float x = 0) => new(x, v.X, v.Y);

    /// <summary>
    /// Unlike ToVector3YZ, the first component goes to z: (1, 2) becomes (x, 2, 1).
    /// </summary>
    public static Vector3 ZY(this Vector2 v, float x = 0) => new(x, v.Y, v.X);

    /// <summary>
    /// The cast cuts towards zero, so -1.7 becomes -1, where FloorToVector2Int gives -2.
    /// </summary>
    public static Vector2Int ToVector2Int(this Vector2 v) => new((int)v.X, (int)v.Y);

    public static Vector2Int ToVector2IntTruncated(this Vector2 v) => v.ToVector2Int();

    public static Vector2Int ToVector2IntRounded(this Vector2 v) =>
        new(v.X.ToIntRounded(), v.Y.ToIntRounded());

    /// <summary>
    /// A component of 0 gives infinity and does not throw.
    /// </summary>
    public static Vector2 Reciprocal(this Vector2 v) => Vector2.One / v;

    public static Vector2 Multiply(this Vector2 first, Vector2 second) => first * second;

    /// <summary>
    /// With min above max, max wins: 5 between 10 and 3 gives 3. A NaN component comes out as max.
    /// </summary>
    public static Vector2 Clamp(this Vector2 value, Vector2 min, Vector2 max) =>
        new(Within(value.X, min.X, max.X), Within(value.Y, min.Y, max.Y));

    /// <summary>
    /// Maps 0 to the screen size onto 0 to 1, without turning y over; FromViewportToScreenVector2
    /// undoes it.
    /// </summary>
    public static Vector2 FromScreenToViewPortVector2(this Vector2 point) =>
        point / Interface.ScreenExtensions.Size;

    public static Vector2 FromViewportToScreenVector2(this Vector2 share) =>
        share * Interface.ScreenExtensions.Size;

    public static Rect GetBounds(this IEnumerable<Vector2> points)
    {
        // Starts inside out so that the first point sets both ends; a single point gives a size of
        // 0. Callers need at least one point, since otherwise these start values go into the
        // result.
        var (min, max) = (MaxValue, MinValue);
        // The running corner is passed second, so a NaN coordinate leaves the bounds as they were.
        foreach (var point in points)
            (min, max) = (point.MinElements(min), point.MaxElements(max));
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    /// <summary>The mean; zero without any points.</summary>
    public static Vector2 GetCenter(this IEnumerable<Vector2> points)
    {
        var (sum, count) = (Vector2.Zero, 0);
        foreach (var point in points)
            (sum, count) = (sum + point, count + 1);
        // Dividing by at least 1 keeps an empty sequence from giving 0 / 0, which is NaN.
        return sum / Math.Max(1, count);
    }

    /// <summary>Turns by x about the axis that points down and by y about the one to the right.</summary>
    public static Quaternion ToRotation(this Vector2 degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(degrees.Y))
        * Quaternion.CreateFromAxisAngle(-Vector3.UnitY, float.DegreesToRadians(degrees.X));

    /// <summary>
    /// Vector2.Normalize would give NaN for a zero vector; lengths up to 1e-5 count as zero here.
    /// </summary>
    internal static Vector2 NormalizedOrZero(this Vector2 v) =>
        v.Length() > 1e-5f ? Vector2.Normalize(v) : Vector2.Zero;

    /// <summary>
    /// 0 gives (1, 0) and 90 gives (0, 1), up to rounding.
    /// </summary>
    public static Vector2 DirectionFromAngle(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(cos, sin);
    }

    public static float AngleFromDirection(this Vector2 direction) =>
        float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));

    /// <summary>The angle of the way from one point to another.</summary>
    public static float AngleBetween(this Vector2 from, Vector2 to) =>
        (to - from).AngleFromDirection();

    /// <summary>Where a line that goes on for ever comes closest to a point.</summary>
    /// <param name="distanceFromOrigin">How far along the line that is; below zero behind its origin.</param>
    public static Vector2 FindClosestPointOnLine(
        this Vector2 point,
        Vector2 lineOrigin,
        Vector2 lineDirection,
        out float distanceFromOrigin
    )
    {
        // The direction must have length 1 for the dot product to be a distance. One that is too
        // short becomes zero, and then the result is the line's origin at distance 0.
        var direction =
            lineDirection.Length() > 1e-5f ? Vector2.Normalize(lineDirection) : Vector2.Zero;
        // For the point (3, 4) and a line from (0, 0) along (2, 0), the direction is (1, 0), the
        // distance 3 and the closest point (3, 0).
        distanceFromOrigin = Vector2.Dot(point - lineOrigin, direction);
        return lineOrigin + direction * distanceFromOrigin;
    }

    /// <summary>
    /// An exact quarter turn without sine or cosine: (1, 0) becomes (0, 1).
    /// </summary>
    public static Vector2 RotateCCW(this Vector2 vector) => new(-vector.Y, vector.X);

    public static Vector2 RotateCW(this Vector2 vector) => new(vector.Y, -vector.X);

    /// <summary>Moves the point's origin to the anchor and turns y over.</summary>
    public static void MirrorVertical(this ref Vector2 point, Vector2 anchor) =>
        point = new(point.X - anchor.X, anchor.Y - point.Y);

    public static void MirrorVertical(this Vector2[] points, Vector2 anchor)
    {
        // The ref variable writes into the array itself; a plain loop variable would be a copy and
        // the change would be lost.
        foreach (ref var point in points.AsSpan())
            point.MirrorVertical(anchor);
    }

    public static void Scale(this ref Vector2 point, float factor) => point *= factor;

    public static void Scale(this Vector2[] points, float factor)
    {
        foreach (ref var point in points.AsSpan())
            point *= factor;
    }

    public static Vector2 Rotate(this Vector2 vector, float degrees)
    {
        // Holds the cosine in X and the sine in Y.
        var turn = DirectionFromAngle(degrees);
        return new(vector.X * turn.X - vector.Y * turn.Y, vector.X * turn.Y + vector.Y * turn.X);
    }

    /// <summary>
    /// Returns a changed copy; the caller's vector keeps its value, unlike with Scale.
    /// </summary>
    public static Vector2 SetX(this Vector2 vector, float x) => vector with { X = x };

    public static Vector2 SetY(this Vector2 vector, float y) => vector with { Y = y };

    /// <summary>Where a thing stands in a row of evenly spaced ones.</summary>
    /// <param name="pivot">Which share of the row lies before the position: 0.5 puts its middle there.</param>
    public static Vector2 GetPositionWithPivotOffset(
        this Vector2 position,
        Vector2 pivot,
        Vector2 delta,
        int count,
        int index
    ) => position + delta * index - pivot * delta * (count - 1);

    /// <summary>A step towards a point that never goes beyond it.</summary>
    public static Vector2 MoveTowards(this Vector2 from, Vector2 target, float maxMoveDistance)
    {
        // From (0, 0) to (10, 0) with a step of 3 the ratio is 0.3 and the result (3, 0). A
        // negative step moves away from the target, and the test for 0 then prevents a division by
        // zero.
        var distance = Vector2.Distance(from, target);
        return distance <= maxMoveDistance || distance == 0
            ? target
            : from + (target - from) * (maxMoveDistance / distance);
    }

    /// <summary>The length of the way from point to point.</summary>
    public static float GetTotalDistance(this IReadOnlyList<Vector2> points)
    {
        // Starts at the second point, so an empty list or a single point gives 0.
        var sum = 0f;
        for (var i = 1; i < points.Count; i++)
            sum += Vector2.Distance(points[i - 1], points[i]);
        return sum;
    }
}
