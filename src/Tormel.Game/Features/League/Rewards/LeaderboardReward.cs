namespace Tormel.Game.Features.League.Rewards;

/// <summary>One thing that was handed out; the id is that of a currency, a puzzle or a skin.</summary>
public sealed record LeaderboardReward(LeaderboardRewardType RewardType, string Id, int Amount);
