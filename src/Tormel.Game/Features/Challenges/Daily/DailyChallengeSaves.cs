namespace Tormel.Game.Features.Challenges.Daily;

static class DailyChallengeSaves
{
    /// <summary>By day, month and year: the day's level is won.</summary>
    public static readonly PerName<bool> Won = new("DailyChallenge.Level.");

    // By year and month. The calendar lets the player see how it goes from the shown to the new ones.
    public static readonly PerName<int> ShownDays = new("DailyChallenge.Reward.CurrentProgress.");
    public static readonly PerName<int> NewDays = new("DailyChallenge.Reward.NewProgress.");
    public static readonly PerName<int> ShownStep = new("DailyChallenge.Reward.CurrentStep.", -1);
    public static readonly PerName<int> NewStep = new("DailyChallenge.Reward.NewStep.", -1);
}
