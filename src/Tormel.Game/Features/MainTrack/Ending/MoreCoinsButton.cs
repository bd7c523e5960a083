using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>After some levels a short break multiplies the coins.</summary>
sealed class MoreCoinsButton : UiButton
{
    readonly int level;

    static ILevelCurrencyConfig Config => Configs.LevelCurrency;

    public static bool IsOffered =>
        LevelService.CompletedLevels.IsInIntervalSequence(
            Config.CurrencyMultiplierLevelStart - 1,
            Config.CurrencyMultiplierLevelInterval
        );

    /// <param name="level">The layout that was won, counted from 0.</param>
    public MoreCoinsButton(int level)
        : base(
            Icon("video", 70),
            Times(),
            Coins(LevelEndCoins.Amount * Config.CurrencyMultiplier, size: 56)
        )
    {
        this.level = level;
        Style = UiButtonStyle.Mint;
        SizeDelta = new(720, 140);
        AddClickListener(_ =>
            RewardOffer.Ask(
                this,
                new AdCallParameters("level", "bonus_currency_level_complete"),
                Take
            )
        );
    }

    static UiLabel Times()
    {
        var text = Localization.Current.CurrencyMultiplier($"{Config.CurrencyMultiplier}");
        var label = Text(text, new(64, FontWeight.Black, Tones.Ink));
        label.Add(new UiScaleBounce { AnimationDuration = 0.5f });
        return label;
    }

    void Take()
    {
        LevelEndCoins.Pay(level, ScreenRect.Center, Config.CurrencyMultiplier);
        Active = false;
    }
}
