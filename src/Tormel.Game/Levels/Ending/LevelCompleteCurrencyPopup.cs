using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Levels.Ending;

/// <summary>
/// The end of a won level with its coins. On some levels a break multiplies them. They are paid when the popup closes, in
/// whatever way that happens.
/// </summary>
[ViewAsset(Asset)]
public sealed class LevelCompleteCurrencyPopup : LevelCompletePopup
{
    public const string Asset = "Tormel LevelCompleteCurrencyPopup";

    Element coins = null!;
    Element? bonus;
    int level;

    protected override void AddRewards()
    {
        level = LevelService.CurrentLevel;
        ShowCoins();
        coins = Coins(LevelEndCoins.Amount, isGain: true);
        Add(At(1, Well(Caption(Localization.KeyChallengeScreenRewardLabel), Space(), coins)));
        bonus = HasBonus() ? BonusButton() : null;
        if (bonus != null)
            Add(At(1.4f, bonus));
    }

    public override void OnDestroyed(GameEntity entity)
    {
        LevelEndCoins.Pay(level, coins.ScreenRect.Center);
        base.OnDestroyed(entity);
    }

    static bool HasBonus() =>
        LevelService.CompletedLevels.IsInIntervalSequence(
            Configs.LevelCurrency.CurrencyMultiplierLevelStart - 1,
            Configs.LevelCurrency.CurrencyMultiplierLevelInterval
        );

    static string Times => $"{Configs.LevelCurrency.CurrencyMultiplier}";

    UiButton BonusButton() =>
        Button(
                () =>
                    RewardOffer.Ask(
                        bonus!,
                        new AdCallParameters("level", "bonus_currency_level_complete"),
                        TakeBonus
                    ),
                UiButtonStyle.Mint,
                Icon("video", 70),
                Text(
                    Localization.Current.CurrencyMultiplier(Times),
                    new(64, FontWeight.Black, Tones.Ink)
                ),
                Coins(LevelEndCoins.Amount * Configs.LevelCurrency.CurrencyMultiplier, size: 56)
            )
            .Sized(720, 140);

    void TakeBonus()
    {
        LevelEndCoins.Pay(
            level,
            bonus!.ScreenRect.Center,
            Configs.LevelCurrency.CurrencyMultiplier
        );
        bonus.Active = false;
    }
}
