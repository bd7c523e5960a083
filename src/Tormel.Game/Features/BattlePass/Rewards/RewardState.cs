/*
 * Follows a reward from locked to claimed; renumbering would misread existing saves.
 */
namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>Saved by number.</summary>
public enum RewardState
{
    Locked = 0,
    Claimable = 1,
    Claimed = 2,
}
