namespace Tormel.Library.Maths;

public static class MathExtensions
{
    public static bool AreEpsilonEquals(float a, float b) => IsEpsilonEqualsZero(a - b);

    public static bool AreEpsilonEquals(double a, double b) => Math.Abs(a - b) < float.Epsilon;

    public static bool IsEpsilonEqualsZero(float a) => MathF.Abs(a) < float.Epsilon;

    public static float GetNormalizedFactor(float current, float max) =>
        GetNormalizedFactor(current, 0, max);

    /// <summary>0 when there is nothing to divide by.</summary>
    public static float Divide(float a, float b) => b == 0 ? 0 : a / b;

    public static float Divide(int a, int b) => Divide((float)a, b);

    public static float Hypotenuse(float side1, float side2) =>
        MathF.Sqrt(side1 * side1 + side2 * side2);

    public static Vector2 GetDirectionFromAngle(float angleDegrees) =>
        Vector2Extensions.DirectionFromAngle(angleDegrees);

    public static float GetAngleFromDirection(Vector2 direction) => direction.AngleFromDirection();

    /// <summary>Never beyond its ends.</summary>
    public static double Lerp(double a, double b, float t) => a + (b - a) * Math.Clamp(t, 0, 1);

    /// <summary>How far a value has come from one end to the other, from 0 to 1; 0 when both are the same.</summary>
    public static float GetNormalizedFactor(float current, float min, float max) =>
        Divide(Math.Min(Math.Max(min, current), max) - min, max - min);

    /// <summary>The same for things that are counted: 5 of 5 is all of them, and so is 0 of 0.</summary>
    public static float GetNormalizedFactor(int current, int max) =>
        current == max ? 1 : GetNormalizedFactor(current, 0, (float)max);

    /// <summary>1 + 2 + … + n.</summary>
    public static int Summation1ToN(int n) => (n + n * n) / 2;

    /// <summary>Equal but for what calculations lose.</summary>
    public static bool IsApproximately(this float a, float b) =>
        MathF.Abs(b - a)
        < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    /// <summary>The nearest multiple of a step.</summary>
    public static float RoundToStep(this float value, float step) =>
        MathF.Round(value / step) * step;

    /// <summary>123456 with 2 digits is 120000, 0.012345 with 3 is 0.0123.</summary>
    public static double RoundToSignificantDigits(this double value, int significantDigits)
    {
        if (value == 0)
            return 0;
        if (significantDigits < 1)
            throw new ArgumentException(
                "Significant digits must be greater than 0.",
                nameof(significantDigits)
            );
        var scale = Math.Pow(10, Math.Floor(Math.Log10(Math.Abs(value))));
        var factor = Math.Pow(10, significantDigits - 1);
        return scale * Math.Round(value / scale * factor) / factor;
    }
}
