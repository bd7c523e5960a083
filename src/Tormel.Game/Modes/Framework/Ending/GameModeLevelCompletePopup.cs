using Tormel.Game.Levels.Ending;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Modes.Framework.Ending;

/// <summary>A level of a mode is won: its coins, and the way to the next one or back to the main track.</summary>
[ViewAsset(Asset)]
public class GameModeLevelCompletePopup : LevelCompletePopup
{
    public const string Asset = "GameModeCompletePopup";

    Element? coins;

    protected LevelCompletePopupConfig PopupConfig =>
        Contexts.gameMode.levelCompletePopupConfig.Value;

    protected override string Subline => PopupConfig.SubtitleText;

    int Income =>
        Contexts.gameMode.hasTotalGameModeIncome ? Contexts.gameMode.totalGameModeIncome.Value : 0;

    protected override void AddRewards()
    {
        coins = null;
        if (Income <= 0)
            return;
        coins = Coins(Income, isGain: true);
        ShowCoins();
        Add(Pop(1, Reward(coins)));
        At(1.4f, Pay);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        Pay();
        base.OnDestroyed(entity);
    }

    protected sealed override void GoOn() => CompleteCurrentLevel();

    protected virtual void CompleteCurrentLevel()
    {
        if (!Contexts.gameMode.hasLevelCompletePopupConfig)
            return;
        Pay();
        if (PopupConfig.ReturnToNormalTrackOnComplete)
            GameModeManagementService.EndMode(GameModeEndType.Complete, loadMainTrack: true);
        else
            GameModeManagementService.RestartGameMode();
    }

    /// <summary>Once, while the coins fly or when the popup closes at the latest.</summary>
    void Pay()
    {
        if (coins is not { } from)
            return;
        coins = null;
        var amount = Income;
        Contexts.game.CollectCurrencyAt(
            CurrencyService.GoldCurrencyId,
            from.ScreenRect.Center,
            amount
        );
        Tracking.Instance.TrackCurrencyReceived(
            "level_end",
            amount,
            CurrencyService.GetGoldCurrencyBalance(),
            "LevelType_" + GameModeManagementService.LevelType
        );
    }
}
