using static Tormel.Library.Maths.Pick;

namespace Tormel.Library.Maths;

public static class Vector3Extensions
{
    public static readonly Vector3 MaxValue = new(float.MaxValue);
    public static readonly Vector3 MinValue = new(float.MinValue);
    public static readonly Vector3 HalfOne = new(0.5f);

    public static int ManhattanDistanceInt(this Vector3 a, Vector3 b) =>
        a.ToVector3Int().ManhattanDistance(b.ToVector3Int());

    public static bool AreEpsilonEquals(this Vector3 a, Vector3 b) => (a - b).IsEpsilonEqualsZero();

    public static bool IsEpsilonEqualsZero(this Vector3 a) => a.LengthSquared() < float.Epsilon;

    public static Vector3 Abs(this Vector3 v) => Vector3.Abs(v);

    public static float AbsDistance(this Vector3 a, Vector3 b) => Vector3.Distance(a, b);

    public static Vector3 Reciprocal(this Vector3 v) => Vector3.One / v;

    public static Vector3 PerpendicularClockwiseXY(this Vector3 v) => new(v.Y, -v.X, v.Z);

    public static Vector3 PerpendicularCounterClockwiseXY(this Vector3 v) => new(-v.Y, v.X, v.Z);

    public static Vector3 PerpendicularClockwiseXZ(this Vector3 v) => new(v.Z, v.Y, -v.X);

    public static Vector3 PerpendicularCounterClockwiseXZ(this Vector3 v) => new(-v.Z, v.Y, v.X);

    public static Vector3 PerpendicularClockwiseYZ(this Vector3 v) => new(v.X, v.Z, -v.Y);

    public static Vector3 PerpendicularCounterClockwiseYZ(this Vector3 v) => new(v.X, -v.Z, v.Y);

    public static Vector2 ToVector2XY(this Vector3 v) => new(v.X, v.Y);

    public static Vector2 ToVector2XZ(this Vector3 v) => new(v.X, v.Z);

    public static Vector2 XZ(this Vector3 v) => v.ToVector2XZ();

    public static Vector3Int ToVector3Int(this Vector3 v) => new((int)v.X, (int)v.Y, (int)v.Z);

    public static Vector3Int ToVector3IntRounded(this Vector3 v) =>
        new(v.X.ToIntRounded(), v.Y.ToIntRounded(), v.Z.ToIntRounded());

    public static Vector3 Clamp(this Vector3 value, Vector3 min, Vector3 max) =>
        new(
            Within(value.X, min.X, max.X),
            Within(value.Y, min.Y, max.Y),
            Within(value.Z, min.Z, max.Z)
        );

    public static Vector3 Multiply(this Vector3 first, Vector3 second) => first * second;

    public static Quaternion ToEulerQuaternion(this Vector3 degrees) =>
        Rotations.FromEuler(degrees);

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
        return sum / Math.Max(1, count);
    }
}
