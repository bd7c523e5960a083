using System.Globalization;

namespace Tormel.Engine.Maths;

public static class FloatExtensions
{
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
