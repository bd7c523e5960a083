/*
 * Breaks dates and time spans into plain integers that can be stored, and puts them together
 * again. Dates convert implicitly in both directions, spans only towards TimeSpan, so calling code
 * can keep to the platform's own types.
 */
namespace Tormel.Library.Time;

/// <summary>A date in a file, to the second.</summary>
public readonly record struct SerializableDateTime(
    int Year,
    int Month,
    int Day,
    int Hour,
    int Minute,
    int Second,
    int DateTimeKind
)
{
    /// <summary>
    /// All its parts are zero, which is no valid date: ToDateTime throws on year 0, so compare with
    /// None before converting.
    /// </summary>
    public static readonly SerializableDateTime None;

    public static SerializableDateTime FromDateTime(DateTime date) =>
        new(date.Year, date.Month, date.Day, date.Hour, date.Minute, date.Second, (int)date.Kind);

    public DateTime ToDateTime() =>
        new(Year, Month, Day, Hour, Minute, Second, (DateTimeKind)DateTimeKind);

    public static implicit operator SerializableDateTime(DateTime date) => FromDateTime(date);

    public static implicit operator DateTime(SerializableDateTime date) => date.ToDateTime();
}

/// <summary>A span of time in a file. Its parts may be larger than usual, or below zero.</summary>
public sealed class SerializableTimeSpan
{
    /// <summary>
    /// Together the defaults make TimeSpan.MinValue cut to whole milliseconds, so an untouched
    /// object does not equal MinValue exactly.
    /// </summary>
    public int Days { get; set; } = TimeSpan.MinValue.Days;
    public int Hours { get; set; } = TimeSpan.MinValue.Hours;
    public int Minutes { get; set; } = TimeSpan.MinValue.Minutes;
    public int Seconds { get; set; } = TimeSpan.MinValue.Seconds;
    public int Milliseconds { get; set; } = TimeSpan.MinValue.Milliseconds;

    /// <summary>
    /// The parts are added up: 1 hour and 90 minutes, with the rest at zero, give 02:30:00.
    /// </summary>
    public TimeSpan ToTimeSpan() => new(Days, Hours, Minutes, Seconds, Milliseconds);

    public static implicit operator TimeSpan(SerializableTimeSpan span) => span.ToTimeSpan();
}
