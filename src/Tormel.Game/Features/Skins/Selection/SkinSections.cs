using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Features.BattlePass.Season;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Selection;

/// <summary>The sections of the skin screen: one for each way to win skins.</summary>
static class SkinSections
{
    /// <summary>A feature that is off takes its section along. Seasons show theirs while they are on, and what was won in them.</summary>
    /// <param name="type">What the page's skins dress.</param>
    public static bool IsOpen(SkinUnlockType way, string type) =>
        way switch
        {
            SkinUnlockType.Puzzle => Configs.TormelPuzzle.PuzzleFeatureEnabled,
            SkinUnlockType.Progressive => ProgressiveService.IsProgressiveEnabled,
            _ => !IsOfSeason(way)
                || IsOfThisSeason(way)
                || SkinService.GetUnlockedSkins(type, way).Length > 0,
        };

    static bool IsOfSeason(SkinUnlockType way) =>
        Seasons.All.Any(season => season.HasLimitedDateRange && season.Look.SkinUnlockType == way);

    static bool IsOfThisSeason(SkinUnlockType way) =>
        BattlePassService.Current?.battlePassConfig.Value.Look.SkinUnlockType == way;

    /// <summary>The answer to who presses a skin that is still locked.</summary>
    public static string? HowToWin(GameEntity skin) =>
        skin.skinUnlockType.Value switch
        {
            SkinUnlockType.Money => Localization.KeySkinsScreenHowMoney,
            SkinUnlockType.Progress => Localization.KeySkinsScreenHowProgress,
            SkinUnlockType.Level => Localization.Current.PowerUpBeatLevel(
                $"{skin.skinUnlockOrder.Value}"
            ),
            var way when IsOfSeason(way) => Localization.Current.SkinsScreenHowSeason(
                Localization.Current[HeadingOf(way)!]
            ),
            var way => HeadingOf(way),
        };

    /// <summary>Key of the heading; none for skins that can't be won.</summary>
    public static string? HeadingOf(SkinUnlockType way) =>
        way switch
        {
            SkinUnlockType.Disabled => null,
            SkinUnlockType.Money => Localization.KeySkinsScreenTitleMoney,
            SkinUnlockType.Level => Localization.KeySkinsScreenTitleLevel,
            SkinUnlockType.Instagram => Localization.KeySkinsScreenTitleInstagram,
            SkinUnlockType.Progress => Localization.KeySkinsScreenTitleLevelProgress,
            SkinUnlockType.Buy => Localization.KeySkinsScreenTitleBuy,
            SkinUnlockType.Chest => Localization.KeySkinsScreenTitleChest,
            SkinUnlockType.Rewarded or SkinUnlockType.RewardedRandom =>
                Localization.KeySkinsScreenTitleRewarded,
            SkinUnlockType.Time => Localization.KeySkinsScreenTitleTime,
            SkinUnlockType.Goal => Localization.KeySkinsScreenTitleGoal,
            SkinUnlockType.Puzzle => Localization.KeySkinsScreenTitlePuzzle,
            SkinUnlockType.EndlessMilestone => Localization.KeySkinsScreenTitleEndless,
            SkinUnlockType.GiftBox => Localization.KeySkinsScreenTitleGiftBox,
            SkinUnlockType.Xmas2022 => Localization.KeyXmasPassSkinsScreenChristmas22Title,
            SkinUnlockType.Valentine2023 => Localization.KeyXmasPassSkinsScreenvalentine2023Title,
            SkinUnlockType.Ngu => Localization.KeyNguSkinsScreenNguTitle,
            SkinUnlockType.Seasonal_Easter =>
                Localization.KeyTormelBattlePassSkinsScreenEasterTitle,
            SkinUnlockType.ChestGame => Localization.KeySkinsScreenTitleChestGame,
            SkinUnlockType.Summer2023 => Localization.KeyTormelBattlePassSkinsScreenSummer23Title,
            SkinUnlockType.Vellfair => Localization.KeySkinsScreenCategoryVellfair,
            SkinUnlockType.August2023 => Localization.KeySkinsScreenCategoryBattlePassAugust23,
            SkinUnlockType.Halloween2023 =>
                Localization.KeySkinsScreenCategoryBattlePassHalloween23,
            SkinUnlockType.Xmas2023 => Localization.KeySkinsScreenCategoryBattlePassXmas23,
            SkinUnlockType.Valentine2024 => Localization.KeyXmasPassSkinsScreenvalentine2024Title,
            SkinUnlockType.Progressive =>
                Localization.KeyTormelBattlePassSkinsScreenProgressiveTitle,
        };
}
