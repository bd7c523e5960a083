namespace Tormel.Game.Progression.DailyRewards;

public static class DailyRewardsSaves
{
    public static readonly Saved<int> Streak = new("Tormel DailyReward.Streak", 0);

    /// <summary>1 for each day whose reward was taken; days are counted from 0.</summary>
    public static readonly PerLevel<int> Claimed = new("Tormel DailyReward.StreakBonusClaimed");
}
