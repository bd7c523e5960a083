namespace Tormel.Game.Features.League.Rewards;

/// <summary>What reaching a league brings besides coins.</summary>
public sealed record OssweekReward(LeaderboardRewardType RewardType, int Amount, string RewardId);
