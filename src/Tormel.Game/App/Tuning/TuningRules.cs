using Tormel.Game.Ui.Views;

namespace Tormel.Game.App.Tuning;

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
            Require(set.LevelCount > 0, "Tormel", $"the level set \"{set.Name}\" has no levels.");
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

    static void Require(bool holds, string module, string mistake)
    {
        if (!holds)
            throw new ContentException(TuningFile.PathOf(module), mistake);
    }
}
