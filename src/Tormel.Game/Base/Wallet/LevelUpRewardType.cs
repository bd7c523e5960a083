/*
 * Tells which kind of thing a Prize or a mystery box holds.
 */
namespace Tormel.Game.Base.Wallet;

public enum LevelUpRewardType
{
    None,
    Coin,
    Puzzle,
    Skin,
    Bomb,
    Life,
}
