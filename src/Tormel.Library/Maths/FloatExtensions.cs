namespace Tormel.Library.Maths;

public static class FloatExtensions
{
    public static bool IsBetween(this float value, float minIncluding, float maxIncluding) =>
        minIncluding <= value && value <= maxIncluding;

    /// <summary>To the nearest millisecond.</summary>
    public static TimeSpan ToSeconds(this float value) => TimeSpans.FromSeconds(value);

    /// <summary>What stands behind the point, with the sign of the value.</summary>
    public static float GetDecimals(this float value) => value % 1;

    public static int ToIntFloor(this float value) => (int)MathF.Floor(value);

    public static int ToIntCeil(this float value) => (int)MathF.Ceiling(value);

    public static int ToIntTruncated(this float value) => (int)value;

    public static Vector3 ToVector3(this float value) => new(value);

    public static Vector2 ToVector2(this float value) => new(value);

    public static Vector2 ToVector2X(this float value, float y = 0) => new(value, y);

    public static Vector2 ToVector2Y(this float value, float x = 0) => new(x, value);

    public static float Round(this float value, int decimals) =>
        (float)Math.Round((double)value, decimals);

    public static float Abs(this float value) => MathF.Abs(value);

    public static float NormalizedToPercentage(this float value, int decimals = 0) =>
        (value * 100).Round(decimals);

    public static string ToPercentageString(this float value) =>
        string.Format(CultureInfo.CurrentCulture, "{0}%", value);

    /// <summary>From 0..1 to 1..-1.</summary>
    public static float FromNormalizedRangeToInvertedSignedRange(this float value) =>
        -value.FromNormalizedRangeToSignedRange();

    public static float MirrorAround1(this float value) => 2 - value;

    /// <summary>The nearest whole number; halves go to the even one.</summary>
    public static int ToIntRounded(this float value) => (int)Math.Round((double)value);

    /// <summary>From 0..1 to -1..1.</summary>
    public static float FromNormalizedRangeToSignedRange(this float value) => value + value - 1;

    /// <summary>Goes up to 1 at 0.5, back through 0 at 1, and down to -1 at -0.5.</summary>
    public static float FromNormalizedRangeToBouncingSignedRange(this float value) =>
        value switch
        {
            > 0.5f => 1 - (value - 0.5f) * 2,
            < -0.5f => -((value + 0.5f) * 2 + 1),
            _ => value * 2,
        };

    /// <summary>0.125 with one decimal is "12.5%".</summary>
    public static string NormalizedToPercentageString(this float value, int decimals = 0) =>
        Math.Round(value * 100d, decimals).ToString(CultureInfo.CurrentCulture) + "%";
}
