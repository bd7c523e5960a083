namespace Tormel.Game.Features.Progression.Rank;

/// <summary>What reaching a rank brings; a rank may stand in several of them.</summary>
public sealed record LevelUpReward(int Level, LevelUpRewardType RewardType);
