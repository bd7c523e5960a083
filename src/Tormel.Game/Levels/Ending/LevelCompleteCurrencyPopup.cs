using Tormel.Game.Levels.Flow;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Levels.Ending;

/// <summary>The end of a won level: praise, coins and the way to the next one.</summary>
[ViewAsset(Asset)]
public sealed class LevelCompleteCurrencyPopup : RewardPopup
{
    public const string Asset = "Tormel LevelCompleteCurrencyPopup";

    Element coins = null!;
    int amount;

    protected override void Build()
    {
        amount = Contexts.game.hasLevelEndCurrency ? Contexts.game.levelEndCurrency.Value : 0;
        coins = Coins(amount, isGain: true);
        Celebrate();
        ShowCoins();
        Figure("mascot");
        Add(
            Heading(
                At(0.4f, Celebration(LevelEndTitles.Random("LevelComplete.Title"))),
                At(0.5f, Subtitle($"Level {LevelService.CompletedLevels + 1}"))
            ),
            At(1, Well(Caption("Reward"), Space(), coins)),
            At(1.5f, MainButton("Continue", Continue))
        );
    }

    void Continue()
    {
        LevelService.StartNextLevel();
        Close();
    }

    protected override void Pay(int times)
    {
        var screen = coins.ScreenRect.Center;
        Contexts.game.CollectCurrencyAt(CurrencyService.GoldCurrencyId, screen, amount * times);
        Tracking.Instance.TrackCurrencyReceived(
            "level_end",
            amount * times,
            CurrencyService.GetGoldCurrencyBalance(),
            $"lvl_{LevelService.CurrentLevel}"
        );
    }
}
