using System.Globalization;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>Days as seasons write them: "03/15/2027" or, for every year, "03/15".</summary>
static class SeasonDate
{
    public static DateTime? Parse(string date) => Parse(date, "MM/dd/yyyy");

    public static bool IsYearly(string date) => Parse(date, "MM/dd") != null;

    /// <summary>The day in one year. One that has its year keeps it.</summary>
    public static string In(int year, string date) =>
        IsYearly(date) ? FormattableString.Invariant($"{date}/{year:0000}") : date;

    static DateTime? Parse(string date, string pattern) =>
        DateTime.TryParseExact(
            date,
            pattern,
            CultureInfo.InvariantCulture,
            DateTimeStyles.None,
            out var day
        )
            ? day
            : null;
}
