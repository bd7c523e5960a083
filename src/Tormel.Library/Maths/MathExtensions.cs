using Shared = Tormel.Engine.Maths.MathExtensions;

namespace Tormel.Library.Maths;

public static class MathExtensions
{
    public static bool AreEpsilonEquals(float a, float b) => IsEpsilonEqualsZero(a - b);

    public static bool AreEpsilonEquals(double a, double b) => Math.Abs(a - b) < float.Epsilon;

    public static bool IsEpsilonEqualsZero(float a) => MathF.Abs(a) < float.Epsilon;

    public static float GetNormalizedFactor(int current, int max) =>
        Shared.GetNormalizedFactor(current, max);

    public static float GetNormalizedFactor(float current, float max) =>
        Shared.GetNormalizedFactor(current, 0, max);

    public static float GetNormalizedFactor(float current, float min, float max) =>
        Shared.GetNormalizedFactor(current, min, max);

    public static float Divide(float a, float b) => Shared.Divide(a, b);

    public static float Divide(int a, int b) => Shared.Divide(a, b);

    public static float Hypotenuse(float side1, float side2) =>
        MathF.Sqrt(side1 * side1 + side2 * side2);

    public static int Summation1ToN(int value) => Shared.Summation1ToN(value);

    public static Vector2 GetDirectionFromAngle(float angleDegrees) =>
        Engine.Maths.Vector2Extensions.DirectionFromAngle(angleDegrees);

    public static float GetAngleFromDirection(Vector2 direction) => direction.AngleFromDirection();

    /// <summary>Never beyond its ends.</summary>
    public static double Lerp(double a, double b, float t) => a + (b - a) * Math.Clamp(t, 0, 1);
}
