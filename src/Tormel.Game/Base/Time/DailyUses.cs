namespace Tormel.Game.Base.Time;

/// <summary>
/// How often something was had today, for what comes a few times a day. Days are those of the player's calendar; one that was
/// used up stays so when the clock is set back.
/// </summary>
public static class DailyUses
{
    /// <summary>A clock that was further ahead was wrong: nobody waits for it.</summary>
    public const int MostDaysAhead = 7;

    static readonly PerName<DayCount> counts = new("Today.", new(0, 0));

    static int Day => DateOnly.FromDateTime(Host.Current.Clock.Today).DayNumber;

    public static int Today(string what)
    {
        var last = counts[what];
        return last.Day >= Day && last.Day <= Day + MostDaysAhead ? last.Times : 0;
    }

    public static void Add(string what)
    {
        var times = Today(what);
        counts[what] = new(times > 0 ? counts[what].Day : Day, times + 1);
    }

    /// <summary>For who builds the game: nothing of it was had yet.</summary>
    public static void Forget(string what) => counts[what] = new(0, 0);

    sealed record DayCount(int Day, int Times);
}
