using Tormel.Game.Blocks.Levels;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>
/// The calendar, in which each day has a level. Its days are those of the player. They are saved by their date, so nobody gets
/// one twice by travelling.
/// </summary>
public static class DailyChallengeService
{
    /// <summary>The level of every day counts as this one among the challenges.</summary>
    public const int Challenge = -3;

    /// <summary>What the event log calls such a level.</summary>
    public const string LevelType = "DailyChallenge";

    static GameContext Game => Contexts.sharedInstance.game;

    public static DateTime Today => Host.Current.Clock.Today;

    /// <summary>Enough levels of the main track are won.</summary>
    public static bool AreDailyChallengesUnlocked =>
        Configs.TormelDailyChallenges is { EnableDailyChallenges: true, UnlockLevel: var level }
        && Unlocks.Reached(level);

    /// <summary>All months from the first one, and at least up to the present one.</summary>
    public static IReadOnlyList<DailyChallengeMonthData> GetMonthData()
    {
        if (!Game.hasDailyChallengesMonthData || !HasToday(Game.dailyChallengesMonthData.Value))
            Game.ReplaceDailyChallengesMonthData(
                new MonthMaker(Configs.TormelDailyChallenges).MakeUpTo(Today)
            );
        return Game.dailyChallengesMonthData.Value;

        static bool HasToday(List<DailyChallengeMonthData> months) =>
            months.Exists(static month => IsCurrentMonth(month.DateTime));
    }

    public static DailyChallengeMonthData GetLastAvailableMonth() =>
        GetMonthData().First(static month => IsCurrentMonth(month.DateTime));

    public static bool IsCurrentMonth(DateTime day) =>
        (day.Year, day.Month) == (Today.Year, Today.Month);

    public static bool IsCurrentDay(DateTime day) => day == Today;

    public static bool IsTomorrow(DateTime day) => day == Today.AddDays(1);

    public static bool IsAfterTomorrow(DateTime day) => day > Today.AddDays(1);

    public static bool IsDayCompleted(DateTime day) => DailyChallengeSaves.Won[KeyOf(day)];

    /// <summary>The day's level is won. A day counts once, however often it is played.</summary>
    public static void CompleteDay(DateTime day)
    {
        if (IsDayCompleted(day))
            return;
        DailyChallengeSaves.Won[KeyOf(day)] = true;
        IncreaseCompletedDays(day.Year, day.Month);
    }

    /// <summary>Won days that the calendar has shown already.</summary>
    public static int GetCurrentRewardProgress(int year, int month) =>
        DailyChallengeSaves.ShownDays[KeyOf(year, month)];

    public static int GetNewRewardProgress(int year, int month) =>
        DailyChallengeSaves.NewDays[KeyOf(year, month)];

    /// <summary>The last reward that the calendar has shown, by its number in the steps; -1 before the first.</summary>
    public static int GetCurrentRewardStep(int year, int month) =>
        DailyChallengeSaves.ShownStep[KeyOf(year, month)];

    public static int GetNewRewardStep(int year, int month) =>
        DailyChallengeSaves.NewStep[KeyOf(year, month)];

    public static void IncreaseCompletedDays(int year, int month)
    {
        var key = KeyOf(year, month);
        var days = ++DailyChallengeSaves.NewDays[key];
        // The last step is the end of the month, which has no reward of its own.
        DailyChallengeSaves.NewStep[key] = Array.FindLastIndex(
            Configs.TormelDailyChallenges.RewardSteps[..^1],
            step => step <= days
        );
    }

    /// <summary>The player has seen the days that were won.</summary>
    public static void UpdateRewardProgress(int year, int month) =>
        DailyChallengeSaves.ShownDays[KeyOf(year, month)] = GetNewRewardProgress(year, month);

    /// <summary>The player has seen the reward that was won.</summary>
    public static void UpdateRewardStep(int year, int month) =>
        DailyChallengeSaves.ShownStep[KeyOf(year, month)] = GetNewRewardStep(year, month);

    public static void ResetCompletedDays(int year, int month)
    {
        var key = KeyOf(year, month);
        DailyChallengeSaves.NewDays[key] = DailyChallengeSaves.ShownDays[key] = 0;
        DailyChallengeSaves.NewStep[key] = DailyChallengeSaves.ShownStep[key] = -1;
    }

    /// <summary>As days are named in the saved game.</summary>
    static string KeyOf(DateTime day) => $"{day.Day}.{day.Month}.{day.Year}";

    static string KeyOf(int year, int month) => $"{year}.{month}";
}
