/*
 * Describes a reward of coins; 50 are named "Coins_50" in events.
 */
namespace Tormel.Game.BattlePass.Rewards;

/// <summary>Coins.</summary>
public sealed record CoinsBattlePassRewardConfiguration(int Amount) : IBattlePassRewardConfiguration
{
    public string RewardName => $"Coins_{Amount}";
}
