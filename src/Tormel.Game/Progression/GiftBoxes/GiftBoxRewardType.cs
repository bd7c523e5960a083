namespace Tormel.Game.Progression.GiftBoxes;

public enum GiftBoxRewardType
{
    None,
    Coin,
    Puzzle,
    Skin,
}
