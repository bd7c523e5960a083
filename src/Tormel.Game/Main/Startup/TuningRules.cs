using Tormel.Game.Base.Tuning;
using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.Game.Main.Startup;

/// <summary>What single values can't tell: which of them go together, and without which there is no game.</summary>
static class TuningRules
{
    /// <exception cref="ContentException">The first rule that a file breaks.</exception>
    public static void Check()
    {
        var coins = Configs.LevelCurrency;
        Require(
            coins.CurrencyFromLevelCompleteMax >= coins.CurrencyFromLevelCompleteMin,
            "LevelCurrency",
            "\"CurrencyFromLevelCompleteMax\" is below \"CurrencyFromLevelCompleteMin\"."
        );
        foreach (var set in Configs.Tormel.LevelSets)
            if (set.LevelCount < 1)
                throw new ContentException(
                    LevelLibrary.FileOf(set.GetLevelName(0)),
                    "this file is missing."
                );
        Require(
            Configs.App.CurrencyIds.Contains(CurrencyService.GoldCurrencyId),
            "App",
            $"\"CurrencyIds\" lacks the coins, \"{CurrencyService.GoldCurrencyId}\"."
        );
        Require(
            Configs.TormelSkins.BlockSkins.Length > 0,
            "TormelSkins",
            "\"BlockSkins\" is empty."
        );
        foreach (var lives in Configs.Lives.AllLifeCategories)
            Require(
                lives.MaxLives >= 0,
                "Lives",
                $"\"MaxLives\" of \"{lives.CategoryId}\" is below 0."
            );
        foreach (var (type, _, upgrade) in Configs.BrisquellUpgrades.Upgrades)
            Require(upgrade.MaxLevel >= 0, "BrisquellUpgrades", $"\"{type}\" has no levels.");
        CheckCalendar();
        Require(
            ViewAssets.Exists(Configs.Ui.SettingsScreenView.Name),
            "Ui",
            $"there is no screen called \"{Configs.Ui.SettingsScreenView}\"."
        );
        Require(
            Configs.Ui.SplashScreenView.Name == "SplashScreen",
            "Ui",
            "the only splash screen is \"SplashScreen\"."
        );
    }

    static void CheckCalendar()
    {
        const string module = "TormelDailyChallenges";
        var calendar = Configs.TormelDailyChallenges;
        Require(
            calendar.MonthConfigSets.Length > 0 && calendar.GetActiveSet().MonthsData.Length > 0,
            module,
            "the calendar needs a month to begin with."
        );
        Require(
            calendar.LevelPool.Sum(static pool => pool.Levels.LevelCount) >= 31,
            module,
            "a month needs 31 levels to draw from."
        );
        Require(calendar.Trophies.Length == 12, module, "each month needs its trophy.");
        Require(calendar.RewardSteps.Length > 0, module, "\"RewardSteps\" is empty.");
        var race = Configs.DailyRace;
        foreach (
            var prizes in (string[])
                [
                    race.DailyRaceRewards,
                    race.DailyRaceDifficultyRewardsEasy,
                    race.DailyRaceDifficultyRewardsMedium,
                    race.DailyRaceDifficultyRewardsHard,
                ]
        )
            Require(
                prizes.Split(',').Count(static coins => int.TryParse(coins, out _)) >= 3,
                "DailyRace",
                $"\"{prizes}\" should be the coins for three places."
            );
    }

    static void Require(bool holds, string module, string mistake)
    {
        if (!holds)
            throw new ContentException(TuningFile.PathOf(module), mistake);
    }
}
