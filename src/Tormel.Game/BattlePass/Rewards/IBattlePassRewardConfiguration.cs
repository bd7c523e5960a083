namespace Tormel.Game.BattlePass.Rewards;

/// <summary>A kind of reward with its amount or item.</summary>
[Kinds(
    typeof(CoinsBattlePassRewardConfiguration),
    typeof(ConsumableBattlePassRewardConfiguration),
    typeof(PuzzleBattlePassRewardConfiguration),
    typeof(MysteryBoxBattlePassRewardConfiguration)
)]
public interface IBattlePassRewardConfiguration
{
    /// <summary>Names the reward in events.</summary>
    string RewardName { get; }
}
