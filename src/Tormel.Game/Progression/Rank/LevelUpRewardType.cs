namespace Tormel.Game.Progression.Rank;

public enum LevelUpRewardType
{
    None,
    Coin,
    Puzzle,
    Skin,
    Bomb,
    Life,
}
