namespace Tormel.Library.Maths;

static class TimeSpans
{
    /// <summary>Rounds to whole milliseconds as people do: a half goes up, below zero down.</summary>
    public static TimeSpan FromSeconds(double seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));
}
