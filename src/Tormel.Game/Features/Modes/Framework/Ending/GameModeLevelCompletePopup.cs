using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.SpecialBlocks.CoinMultiplier;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Modes.Framework.Ending;

/// <summary>A level of a mode is won: its coins, and the way to the next one or back to the main track.</summary>
[ViewAsset("GameModeCompletePopup")]
public class GameModeLevelCompletePopup : LevelCompletePopup
{
    const float RewardTime = 1;

    int coins;
    bool canMultiply;
    string place = "";
    Element reward = null!;

    protected LevelCompletePopupConfig PopupConfig =>
        Contexts.gameMode.levelCompletePopupConfig.Value;

    protected override string Subline => PopupConfig.SubtitleText;

    protected override float FigureSize => canMultiply ? 480 : base.FigureSize;

    protected override void Build()
    {
        var mode = Contexts.gameMode;
        coins = ModeCoins.Amount;
        canMultiply = coins > 0 && PopupConfig.AutoSetupCoinMultiplier;
        place = $"{mode.gameModeConfig.Value.ModeTrackingID}_coin_multiplier";
        base.Build();
    }

    protected override void AddRewards()
    {
        if (coins <= 0)
            return;
        ShowCoins();
        reward = Coins(coins, isGain: true);
        Add(Pop(RewardTime, Reward(reward)));
        if (!canMultiply)
            At(RewardTime + 0.4f, () => PayOnce(1));
    }

    protected override void AddWayOn()
    {
        if (canMultiply)
            AddMultiplier(coins, new("coin_multiplier", place, "level_end"), RewardTime + 0.3f);
        else
            base.AddWayOn();
    }

    /// <summary>While the coins fly, or when the popup closes at the latest.</summary>
    protected override void Pay(int times)
    {
        var amount = ModeCoins.Take() * times;
        if (amount <= 0)
            return;
        Contexts.game.CollectCurrencyAt(
            CurrencyService.GoldCurrencyId,
            reward.ScreenRect.Center,
            amount
        );
        Tracking.Instance.TrackCurrencyReceived(
            place,
            amount,
            CurrencyService.GetGoldCurrencyBalance(),
            "level_end"
        );
        if (canMultiply)
            Tracking.Instance.TrackCoinMultiplierEnd(place, times);
    }

    protected sealed override void GoOn() => CompleteCurrentLevel();

    protected virtual void CompleteCurrentLevel()
    {
        if (!Contexts.gameMode.hasLevelCompletePopupConfig)
            return;
        PayOnce(1);
        if (PopupConfig.ReturnToNormalTrackOnComplete)
            GameModeManagementService.EndMode(GameModeEndType.Complete, loadMainTrack: true);
        else
            GameModeManagementService.RestartGameMode();
    }
}
