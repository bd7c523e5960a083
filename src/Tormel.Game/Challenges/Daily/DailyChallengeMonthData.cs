namespace Tormel.Game.Challenges.Daily;

/// <summary>A month of the calendar.</summary>
public sealed record DailyChallengeMonthData
{
    public required int Year { get; init; }

    /// <summary>From 1 to 12.</summary>
    public required int Month { get; init; }

    /// <summary>The asset that shows the month's trophy.</summary>
    public string Reward { get; init; } = "";

    /// <summary>Numbers of won days that bring something.</summary>
    public IReadOnlyList<int> RewardSteps { get; init; } = [];

    /// <summary>One a day, in order.</summary>
    public IReadOnlyList<DailyChallengeLevelData> DailyChallenges { get; init; } = [];
}
