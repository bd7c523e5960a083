namespace Tormel.Game.Features.League.Rewards;

/// <summary>What the player has taken this week.</summary>
public sealed record LeaderboardClaimedRewards(int CoinAmount, int PuzzlePieces, string SkinId);
