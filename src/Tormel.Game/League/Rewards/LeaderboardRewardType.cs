namespace Tormel.Game.League.Rewards;

public enum LeaderboardRewardType
{
    None,
    Currency,
    Puzzle,
    Skin,
}
