namespace Tormel.Game.Features.Progression.DailyRewards;

public static class DailyRewardsSaves
{
    /// <summary>The last of the player's days that was counted.</summary>
    public static readonly Saved<DateTime> LastDay = new(
        "Tormel DailyReward.Day",
        DateTime.MinValue
    );

    /// <summary>1 for each day whose reward was taken; days are counted from 0.</summary>
    public static readonly PerLevel<int> Claimed = new("Tormel DailyReward.StreakBonusClaimed");
}
