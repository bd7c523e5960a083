namespace Tormel.Game.Base.Texts;

/// <summary>The number of a day in its month, as it stands before the month's name: "1er" juillet in French.</summary>
public static class DayText
{
    public static string Of(DateTime date) =>
        date.Day == 1 ? Localization.Current.CalendarFirstOfMonth : $"{date.Day}";
}
