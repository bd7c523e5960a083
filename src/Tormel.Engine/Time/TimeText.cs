using System.Globalization;

namespace Tormel.Engine.Time;

/// <summary>Spans of time as the player reads them. Spans below zero read as zero.</summary>
public static class TimeText
{
    static readonly string[] english = ["d", "h", "m", "s"];

    /// <summary>
    /// What stands for days, hours, minutes and seconds in the language that is on the screen; English if one is missing.
    /// </summary>
    public static IReadOnlyList<string> Letters
    {
        get;
        set => field = value.Count < english.Length ? english : value;
    } = english;

    static TimeText() => Statics.OnReset(static () => Letters = english);

    /// <summary>
    /// The largest unit that isn't zero and those after it, at most <paramref name="most"/>: "2d 5h", "12m 0s", "45s".
    /// With <paramref name="digits"/> 2, all but the days get a leading zero. At least <paramref name="least"/> units
    /// are shown: "00m 45s".
    /// </summary>
    public static string Units(TimeSpan span, int most = 2, int digits = 1, int least = 1)
    {
        var parts = PartsOf(span);
        var first = 0;
        while (first < parts.Length - least && parts[first] == 0)
            first++;
        var last = Math.Min(parts.Length, first + most);
        return string.Join(' ', Enumerable.Range(first, last - first).Select(Unit));

        string Unit(int unit) =>
            parts[unit].ToString(unit == 0 ? "0" : "D" + digits, CultureInfo.InvariantCulture)
            + Letters[unit];
    }

    /// <summary>As on a clock: "01:05", "2:00:00" or, with days, "49:00:00".</summary>
    public static string Clock(TimeSpan span)
    {
        var parts = PartsOf(span);
        var hours = parts[0] * 24 + parts[1];
        var minutes = string.Create(CultureInfo.InvariantCulture, $"{parts[2]:00}:{parts[3]:00}");
        return hours == 0 ? minutes : hours.ToString(CultureInfo.InvariantCulture) + ":" + minutes;
    }

    /// <summary>
    /// What is left, as on a clock: "2d 4h", "3:04:05" or "04:05". A part of a second still counts as one, so that
    /// "00:00" means over.
    /// </summary>
    public static string Countdown(TimeSpan left)
    {
        left = TimeSpan.FromSeconds(Math.Ceiling(left.TotalSeconds - 1e-4));
        return left.TotalDays >= 1 ? Units(left) : Clock(left);
    }

    static int[] PartsOf(TimeSpan span) =>
        span < TimeSpan.Zero ? [0, 0, 0, 0] : [span.Days, span.Hours, span.Minutes, span.Seconds];
}
