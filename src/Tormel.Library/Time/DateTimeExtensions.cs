using Tormel.Library.Maths;

namespace Tormel.Library.Time;

/// <summary>Seconds since 1970 and the like. Unless they say otherwise, they take a date as it reads, whatever its kind.</summary>
public static class DateTimeExtensions
{
    public static DateTime Epoch => DateTime.UnixEpoch;

    public static int DaysInMonth(this DateTime date) =>
        DateTime.DaysInMonth(date.Year, date.Month);

    public static string ToStringDMY(this DateTime date) =>
        date.ToString("dd-MM-yyyy", CultureInfo.InvariantCulture);

    /// <summary>By the game's own clock.</summary>
    public static DateTime GetCurrentDateTimeByKind(DateTimeKind dateTimeKind) =>
        dateTimeKind switch
        {
            DateTimeKind.Utc => Host.Current.Clock.UtcNow,
            DateTimeKind.Local => Host.Current.Clock.Now,
            _ => throw new ArgumentOutOfRangeException(nameof(dateTimeKind), dateTimeKind, null),
        };

    public static DateTime UnixTimeStampToDateTime(double seconds) =>
        Epoch + TimeSpans.FromSeconds(seconds);

    public static double DateTimeToUnixTimeStamp(this DateTime date) => (date - Epoch).TotalSeconds;

    public static long ToSeconds(this DateTime time) => (long)time.DateTimeToUnixTimeStamp();

    /// <param name="precision">Digits behind the point; all of them when below zero.</param>
    public static double SecondsSince(this DateTime time, int precision = 2)
    {
        var seconds = (Host.Current.Clock.UtcNow - time).TotalSeconds;
        return precision < 0 ? seconds : Math.Round(seconds, precision);
    }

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

public static class DateTimeUtils
{
    public static DateTime UnixTimeStampToDateTime(double seconds) =>
        DateTimeExtensions.UnixTimeStampToDateTime(seconds);

    public static double DateTimeToUnixTimeStamp(DateTime date) => date.DateTimeToUnixTimeStamp();
}

public static class TimeServiceExtensions
{
    public static long GetNowTimestamp(this Clock timeService) => timeService.UtcNow.ToSeconds();
}

public static class TimeSpanExtensions
{
    public static TimeSpan Min(this TimeSpan t1, TimeSpan t2) => t1 < t2 ? t1 : t2;

    public static TimeSpan Max(this TimeSpan t1, TimeSpan t2) => t2 < t1 ? t1 : t2;

    /// <summary>Whole days are left out.</summary>
    public static string ToStringHMS(this TimeSpan span) =>
        span.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);

    /// <summary>"1d 02h 00m 00s", "01m 05s", "45s" or "0s".</summary>
    public static string ToStringRelevantDHMS(this TimeSpan span) =>
        span.Duration() < TimeSpan.FromSeconds(1) ? "0s" : TimeText.Units(span, most: 4, digits: 2);

    /// <summary>"1d 05h", "02h 07m" or "00m 45s".</summary>
    public static string ToStringWithMostRelevantPairDHMS(this TimeSpan span) =>
        TimeText.Units(span, most: 2, digits: 2, least: 2);
}
