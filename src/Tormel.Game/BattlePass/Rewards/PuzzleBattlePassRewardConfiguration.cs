namespace Tormel.Game.BattlePass.Rewards;

/// <summary>A piece of a puzzle.</summary>
public sealed record PuzzleBattlePassRewardConfiguration() : IBattlePassRewardConfiguration
{
    public string RewardName => "PuzzlePiece";
}
