using System.Globalization;
using System.Text;

namespace Tormel.Engine.Time;

/// <summary>When one unit of a time is shown.</summary>
public enum DigitDisplayType
{
    ShowAlways,
    HideAlways,
    ShowIfAboveZero,
}

/// <summary>
/// The look of a time in a label, unit by unit. What a hidden unit would hold is counted in the next smaller one:
/// 3665 seconds without hours are " 61m 05s".
/// </summary>
public sealed record TimeFormat
{
    public static readonly TimeFormat All = new();
    public static readonly TimeFormat MinutesAndSeconds = new()
    {
        ShowDay = DigitDisplayType.HideAlways,
        ShowHours = DigitDisplayType.HideAlways,
    };

    public DigitDisplayType ShowDay { get; init; }
    public DigitDisplayType ShowHours { get; init; }
    public DigitDisplayType ShowMinutes { get; init; }
    public DigitDisplayType ShowSeconds { get; init; }
    public string DaysFormat { get; init; } = "{0:0}d";
    public string HoursFormat { get; init; } = " {0:0}h";
    public string MinutesFormat { get; init; } = " {0:00}m";
    public string SecondsFormat { get; init; } = " {0:00}s";

    /// <summary>Put around the units before the first one that isn't zero, as a colour tag.</summary>
    public (string Open, string Close) ZeroMarks { get; init; } = ("", "");

    public string Text(double seconds)
    {
        var text = new StringBuilder();
        var left = (long)Math.Max(0, seconds);
        var isZeroSoFar = true;
        Add(ShowDay, DaysFormat, 86400);
        Add(ShowHours, HoursFormat, 3600);
        Add(ShowMinutes, MinutesFormat, 60);
        Add(ShowSeconds, SecondsFormat, 1);
        return text.ToString();

        void Add(DigitDisplayType show, string format, int unit)
        {
            var count = left / unit;
            if (
                show == DigitDisplayType.HideAlways
                || (show == DigitDisplayType.ShowIfAboveZero && count == 0)
            )
                return;
            left -= count * unit;
            isZeroSoFar &= count == 0;
            var part = string.Format(CultureInfo.InvariantCulture, format, (double)count);
            text.Append(isZeroSoFar ? ZeroMarks.Open + part + ZeroMarks.Close : part);
        }
    }
}
