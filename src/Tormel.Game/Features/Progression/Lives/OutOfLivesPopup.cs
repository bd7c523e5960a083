using Tormel.Game.Features.MainTrack.Ending;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.Lives;

/// <summary>No life is left: more of them for a break or coins, or the level anew.</summary>
[ViewAsset("MainTrackOutOfLivesPopup")]
public sealed class OutOfLivesPopup : FailPopup
{
    static ILivesOnMainTrackConfig Config => Configs.LivesOnMainTrack;

    protected override void Build()
    {
        var (title, text) = LevelEndTitles.OfLoss(Localization.KeyTormelLetterBlocksFailPopupTitle);
        Fail(
            title,
            text,
            restart: LevelRestart.AfterFail,
            revive: static () => LivesOnMainTrackService.GoOn(Config.MaxLives),
            Localization.Current.LivesOnMainTrackOutOfLivesPopupReviveMove(
                $"{LivesFeatureService.NormalizeLivesCount(LivesOnMainTrackService.LifeCategoryId, Config.MaxLives)}"
            ),
            new("MainTrack", "main_track_add_life")
        );
        if (Config.LifeForCoinsEnabled)
            AddPurchase();
    }

    void AddPurchase()
    {
        ShowCoins();
        var buy = Button(
            Buy,
            UiButtonStyle.Mint,
            Icon("heart", 64),
            Text($"+{Config.LifeForCoinsAmount}", new(52, FontWeight.Black, Tones.Ink)),
            Coins(Config.LifeForCoinsCost, size: 48)
        );
        // The last coin stays with the player.
        buy.IsEnabled = CurrencyService.GetGoldCurrencyBalance() > Config.LifeForCoinsCost;
        Add(At(2, buy.Sized(720, 140)));
        // Both ways to go on stand together, and giving up comes last.
        buy.SiblingIndex = WayBack!.SiblingIndex;
    }

    void Buy()
    {
        if (
            CurrencyService.Buy(
                Config.LifeForCoinsCost,
                "add_life",
                static () => static () => LivesOnMainTrackService.GoOn(Config.LifeForCoinsAmount),
                $"Normal_{LevelService.GetLevelDifficultyString(LevelService.CurrentLevel)}_lives"
            )
        )
            Close();
    }
}
