namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>Shows what a reward is, dimmed once it was claimed.</summary>
public sealed class BattlePassRewardContentView : Behaviour;
