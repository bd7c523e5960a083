namespace Tormel.Game.Features.League.Rewards;

public enum LeaderboardRewardType
{
    None,
    Currency,
    Puzzle,
    Skin,
}
