namespace Tormel.Engine.Time;

public static class DateTimeExtensions
{
    /// <summary>Both ends belong to it.</summary>
    public static bool IsBetween(this DateTime time, DateTime startInclusive, DateTime endInclusive)
    {
        if (startInclusive > endInclusive)
            throw new ArgumentException(
                $"Start date '{startInclusive}' cannot be after end date '{endInclusive}"
            );
        return time >= startInclusive && time <= endInclusive;
    }

    public static TimeSpan TimeSpanSinceEpoch(this DateTime dateTime) =>
        dateTime - DateTime.UnixEpoch;

    /// <summary>Whole seconds since 1970; a time without a kind counts as local.</summary>
    public static long ToEpochUnixTimestamp(this DateTime time) =>
        new DateTimeOffset(time).ToUnixTimeSeconds();
}
