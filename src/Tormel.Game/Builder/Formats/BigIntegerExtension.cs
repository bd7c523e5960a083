using System.Globalization;

namespace Tormel.Game.Builder.Formats;

/// <summary>Coins of the builder have no upper limit, so designers write them as texts.</summary>
public static class BigIntegerExtension
{
    /// <summary>0 when the text is no whole number.</summary>
    public static BigInteger AsBigInt(this string text) =>
        BigInteger.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : 0;

    /// <summary>What is more than fits counts as the most that fits.</summary>
    public static int AsInt(this BigInteger value) =>
        value >= int.MaxValue ? int.MaxValue : (int)value;

    /// <summary>Rounds down in a way that never gives away a coin: 1000 times 1.5 is 1499.</summary>
    public static BigInteger Multiply(this BigInteger value, double factor) =>
        value * (BigInteger)(factor * int.MaxValue) / int.MaxValue;
}
