namespace Tormel.Game.Features.Progression.GiftBoxes;

public enum GiftBoxRewardType
{
    None,
    Coin,
    Puzzle,
    Skin,
}
