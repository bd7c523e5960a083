namespace Tormel.Library.Maths;

static class TimeSpans
{
    /// <summary>To the nearest millisecond, halves away from zero.</summary>
    public static TimeSpan FromSeconds(double seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));
}
