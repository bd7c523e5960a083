namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>A month of the calendar.</summary>
/// <param name="DateTime">Its first day.</param>
/// <param name="Reward">The toy that shows the month's trophy.</param>
/// <param name="RewardSteps">Numbers of won days that bring something.</param>
/// <param name="DailyChallenges">One a day, in order.</param>
public sealed record DailyChallengeMonthData(
    DateTime DateTime,
    string Reward,
    IReadOnlyList<int> RewardSteps,
    IReadOnlyList<DailyChallengeLevelData> DailyChallenges
)
{
    public int Year => DateTime.Year;

    /// <summary>From 1 to 12.</summary>
    public int Month => DateTime.Month;

    public int Days => DailyChallenges.Count;

    /// <summary>Pieces of the trophy; the last of the steps brings none.</summary>
    public int Pieces => RewardSteps.Count - 1;

    /// <summary>How far so many won days lead on the month's way, from 0 to 1. All pieces are equally far apart.</summary>
    public float ProgressOf(int won)
    {
        int[] stops = [0, .. RewardSteps.Take(Pieces), Days];
        var last = Array.FindLastIndex(stops, stop => stop <= won);
        return last == stops.Length - 1
            ? 1
            : (last + (won - stops[last]) / (float)(stops[last + 1] - stops[last]))
                / (stops.Length - 1);
    }
}
