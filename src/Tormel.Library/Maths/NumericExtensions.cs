/*
 * Offers rounding, signs, limits and comparisons as extensions on the common number types. Many
 * members forward to FloatExtensions, IntExtensions or MathExtensions, so a change there shows
 * here. Max and Min for float and int first reduce the others with Most or Least, then compare the
 * result with the value. Edge cases differ by type: no others, or a lower limit above the upper,
 * throws for double but not for float or int.
 */
namespace Tormel.Library.Maths;

/// <summary>The same few things for all kinds of numbers. Halves are rounded to the even neighbour.</summary>
public static class NumericExtensions
{
    /// <summary>
    /// 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    public static int RoundToInt(this float value) => value.ToIntRounded();

    public static int RoundToInt(this double value) => (int)Math.Round(value);

    public static int CeilToInt(this float value) => value.ToIntCeil();

    public static int CeilToInt(this double value) => (int)Math.Ceiling(value);

    /// <summary>
    /// Goes down for negatives as well: -1.5 gives -2, where a plain cast gives -1.
    /// </summary>
    public static int FloorToInt(this float value) => value.ToIntFloor();

    public static int FloorToInt(this double value) => (int)Math.Floor(value);

    /// <summary>
    /// Gives -1, 0 or 1; NaN makes Math.Sign throw an ArithmeticException.
    /// </summary>
    public static int Sign(this float value) => Math.Sign(value);

    public static int Sign(this int value) => Math.Sign(value);

    public static int Sign(this double value) => Math.Sign(value);

    // Single numbers have theirs in the classes of their own.
    public static float Abs(float value) => value.Abs();

    /// <summary>
    /// Binds to IntExtensions.Abs, so int.MinValue comes back unchanged. Making this an extension
    /// too would leave value.Abs() ambiguous between the two classes.
    /// </summary>
    public static int Abs(int value) => value.Abs();

    public static double Abs(this double value) => Math.Abs(value);

    /// <summary>Without others it is compared with 0.</summary>
    public static float Max(this float value, params ReadOnlySpan<float> others)
    {
        var most = Most(others);
        // A NaN value loses, as the comparison is false; a NaN among the others comes through.
        return most < value ? value : most;
    }

    /// <inheritdoc cref="Max(float, ReadOnlySpan{float})"/>
    public static int Max(this int value, params ReadOnlySpan<int> others) =>
        Math.Max(value, Most(others));

    /// <summary>
    /// Needs at least one other, since LINQ's Max throws on an empty array.
    /// </summary>
    public static double Max(this double value, params double[] others) =>
        Math.Max(value, others.Max());

    /// <summary>Without others it is compared with 0.</summary>
    public static float Min(this float value, params ReadOnlySpan<float> others)
    {
        var least = Least(others);
        return value < least ? value : least;
    }

    /// <inheritdoc cref="Min(float, ReadOnlySpan{float})"/>
    public static int Min(this int value, params ReadOnlySpan<int> others) =>
        Math.Min(value, Least(others));

    /// <summary>
    /// Needs at least one other, as Max for double does.
    /// </summary>
    public static double Min(this double value, params double[] others) =>
        Math.Min(value, others.Min());

    /// <summary>The lower end wins when the two are mixed up.</summary>
    public static float Clamp(this float value, float min, float max) =>
        value < min ? min
        : value > max ? max
        : value;

    /// <inheritdoc cref="Clamp(float, float, float)"/>
    public static float Clamp(this int value, int min, int max) =>
        value < min ? min
        : value > max ? max
        : value;

    /// <summary>
    /// Math.Clamp throws when min is above max, whereas the float and int overloads return min.
    /// </summary>
    public static double Clamp(this double value, double min, double max) =>
        Math.Clamp(value, min, max);

    /// <summary>
    /// NaN fails both comparisons and is returned as it is.
    /// </summary>
    public static float Clamp01(this float value) => value.Clamp(0, 1);

    public static double Clamp01(this double value) => value.Clamp(0, 1);

    /// <summary>Equal but for what calculations in single precision lose.</summary>
    public static bool IsApproximately(this double a, double b) =>
        Math.Abs(b - a) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);

    /// <summary>
    /// The tolerance grows with the larger number, so against 0 only the fixed bound of 8 *
    /// float.Epsilon counts: 0.000001 is not approximately zero.
    /// </summary>
    public static bool IsApproximatelyZero(this float value) => value.IsApproximately(0);

    public static bool IsApproximatelyZero(this double value) => value.IsApproximately(0);

    /// <summary>
    /// Rounds in double and then narrows; 0.125 with 2 decimals is 0.12.
    /// </summary>
    public static float RoundToDecimals(this float value, int decimals) => value.Round(decimals);

    public static double RoundToDecimals(this double value, int decimals) =>
        Math.Round(value, decimals);

    public static double Round(this float value) => Math.Round((double)value);

    public static double Round(this double value) => Math.Round(value);

    /// <summary>
    /// Counts the steps, then scales back: 0.7 with step 0.25 is 2.8 steps, rounded to 3, so 0.75.
    /// A step of 0 gives NaN.
    /// </summary>
    public static float RoundToStep(this double value, float step) =>
        (float)Math.Round(value / step) * step;

    public static decimal RoundToSignificantDigits(this decimal value, int significantDigits)
    {
        // Zero has no logarithm to take a scale from. It returns before the digit check, so it
        // passes with any digit count.
        if (value == 0)
            return 0;
        if (significantDigits < 1)
            throw new ArgumentException(
                "Significant digits must be greater than 0.",
                nameof(significantDigits)
            );
        // The power of ten of the leading digit: 100000 for 123456, 0.01 for 0.012345.
        var scale = (decimal)Math.Pow(10, Math.Floor(Math.Log10((double)Math.Abs(value))));
        // From 30 digits on this no longer fits a decimal and the cast throws an
        // OverflowException.
        var factor = (decimal)Math.Pow(10, significantDigits - 1);
        // With 2 digits, 123456 becomes 1.23456, then 12.3456, rounded to 12 and scaled back to
        // 120000. A half goes to even: 125 gives 120.
        return scale * Math.Round(value / scale * factor) / factor;
    }

    public static float RoundToSignificantDigits(this float value, int significantDigits) =>
        (float)((double)value).RoundToSignificantDigits(significantDigits);

    /// <summary>
    /// Rounding can add a digit: 987 with 1 digit is 1000.
    /// </summary>
    public static int RoundToSignificantDigits(this int value, int significantDigits) =>
        (int)((double)value).RoundToSignificantDigits(significantDigits);

    /// <summary>
    /// Passes through double, which holds each whole number exactly only up to 2^53.
    /// </summary>
    public static long RoundToSignificantDigits(this long value, int significantDigits) =>
        (long)((double)value).RoundToSignificantDigits(significantDigits);

    static T Most<T>(ReadOnlySpan<T> values)
        where T : struct, INumber<T>
    {
        // Starts from the first value and not from zero, or -5 and -3 would give 0 instead of -3.
        var most = values.IsEmpty ? T.Zero : values[0];
        foreach (var value in values)
            most = T.Max(most, value);
        return most;
    }

    static T Least<T>(ReadOnlySpan<T> values)
        where T : struct, INumber<T>
    {
        // Starting from zero would make the least of 4 and 7 come out as 0; only an empty list
        // gives zero.
        var least = values.IsEmpty ? T.Zero : values[0];
        foreach (var value in values)
            least = T.Min(least, value);
        return least;
    }
}
