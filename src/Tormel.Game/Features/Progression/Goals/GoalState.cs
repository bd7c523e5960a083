namespace Tormel.Game.Features.Progression.Goals;

/// <summary>The count of a goal at one moment: when it began, now, or where it ends.</summary>
/// <param name="day">Day of the month, for goals that must be reached within one.</param>
public sealed class GoalState(GoalKind kind, int count, int day = 0) : IGoalState
{
    public GoalKind Kind => kind;
    public int Count { get; set; } = count;
    public int Day { get; set; } = day;

    public bool IsComplete(IGoalState start, IGoalState end, ref float progress) =>
        IsComplete((GoalState)start, (GoalState)end, ref progress);

    public string GetDescription(Localization localization, IGoalState start) =>
        kind.Describe(localization, Count, Count - ((GoalState)start).Count);

    bool IsComplete(GoalState start, GoalState end, ref float progress)
    {
        if (kind.IsDaily && end.Day != Today)
        {
            StartDayAnew(start, end);
            progress = -1;
            return false;
        }
        // Goals of earlier versions may ask for more than there are.
        if (kind.Type == GoalType.UnlockSkins && GoalKind.SkinsToWin == 0)
        {
            progress = 1;
            return true;
        }
        // The blocks of an endless pile are counted anew with the next one.
        var beganAnew = kind.Type == GoalType.EndlessBlocks && Count < start.Count;
        var from = kind.IsDaily || beganAnew ? 0 : start.Count;
        var way = kind.IsDaily ? end.Count : end.Count - start.Count;
        progress = way > 0 ? Math.Clamp((Count - from) / (float)way, 0, 1) : 1;
        return progress >= 1;
    }

    static int Today => Host.Current.Clock.Today.Day;

    void StartDayAnew(GoalState start, GoalState end)
    {
        Count = 1;
        Day = start.Day = end.Day = Today;
    }
}
