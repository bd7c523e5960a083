namespace Tormel.Game.Features.League.Rewards;

/// <summary>What reaching a league brings besides coins.</summary>
/// <param name="Amount">Without effect: it is always one.</param>
public sealed record OssweekReward(LeaderboardRewardType RewardType, int Amount, string RewardId);
