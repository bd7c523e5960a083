namespace Tormel.Engine.Time;

public static class TimeSpanExtensions
{
    /// <summary>"1d 05h", "02h 07m" or "00m 45s".</summary>
    public static string ToStringWithMostRelevantPairDHMS(this TimeSpan span) =>
        TimeText.Units(span, most: 2, digits: 2, least: 2);
}
