/*
 * Describes a reward of bombs; three are named "Consumable_Bomb_3" in events.
 */
namespace Tormel.Game.BattlePass.Rewards;

/// <summary>Bombs to throw.</summary>
public sealed record ConsumableBattlePassRewardConfiguration(int Amount)
    : IBattlePassRewardConfiguration
{
    public string RewardName => $"Consumable_Bomb_{Amount}";
}
