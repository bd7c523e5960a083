/*
 * Scales what buildings earn and cost on one board; 1 changes nothing.
 */
namespace Tormel.Game.Builder.Idle;

public sealed record IdleBoardConfig(float IdleRewardMultiplier = 1, float IdleCostMultiplier = 1);
