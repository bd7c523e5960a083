using Tormel.Game.Progression.Rank;

namespace Tormel.Game.BattlePass.Rewards;

/// <summary>Something that shows only when it is opened.</summary>
public sealed record MysteryBoxBattlePassRewardConfiguration(LevelUpRewardType RewardType)
    : IBattlePassRewardConfiguration
{
    public string RewardName => "MysteryBox";
}
