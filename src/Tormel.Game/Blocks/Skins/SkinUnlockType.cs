namespace Tormel.Game.Blocks.Skins;

/// <summary>How a skin is won. Skin files hold the numbers.</summary>
public enum SkinUnlockType
{
    Disabled = -1,

    /// <summary>For coins, one after the other, each dearer than the last.</summary>
    Money = 0,
    Level = 1,
    Instagram = 2,
    Progress = 3,

    /// <summary>For coins, at a price of its own.</summary>
    Buy = 4,
    Chest = 5,
    Rewarded = 6,
    RewardedRandom = 7,
    Time = 8,
    Goal = 9,
    Puzzle = 10,
    EndlessMilestone = 11,
    GiftBox = 12,
    Xmas2022 = 13,
    Valentine2023 = 14,
    Ngu = 15,
    Seasonal_Easter = 16,
    ChestGame = 17,
    Summer2023 = 18,
    Vellfair = 19,
    August2023 = 20,
    Halloween2023 = 21,
    Xmas2023 = 22,
    Valentine2024 = 23,
    Progressive = 24,
}
