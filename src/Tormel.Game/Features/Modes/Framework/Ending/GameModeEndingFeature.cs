namespace Tormel.Game.Features.Modes.Framework.Ending;

/// <summary>What follows a level that is won in a mode, and a mode that is left.</summary>
sealed class GameModeEndingFeature : Feature
{
    readonly Contexts contexts;

    public GameModeEndingFeature(Contexts contexts)
    {
        this.contexts = contexts;
        Add(contexts.game.On(GameMatcher.LevelComplete.Added(), Celebrate));
        Add(contexts.gameMode.On(GameModeMatcher.GameModeEnd.Added(), ShowInterstitial));
    }

    void Celebrate(List<GameEntity> entities)
    {
        if (!contexts.gameMode.hasLevelCompletePopupConfig)
            return;
        TapticFeedbackService.Instance.Notification(NotificationFeedback.Success);
        Sounds.Play(Configs.Level.LevelCompleteSfx);
        LevelService.Scope.After(
            Configs.Level.WinAnimationDuration,
            OpenPopup,
            slot: "level end",
            unscaled: true
        );
    }

    void OpenPopup()
    {
        var own = contexts.gameMode.levelCompletePopupConfig.Value.CustomPopupAssetReference.Name;
        contexts.game.CreateGamePopup(
            own.Length > 0 ? own : ViewAssets.NameOf<GameModeLevelCompletePopup>(),
            isPooled: true
        );
    }

    void ShowInterstitial(List<GameModeEntity> entities)
    {
        var mode = contexts.gameMode;
        var how = mode.gameModeEnd.GameModeEndType;
        if (
            !mode.hasShowInterstitialOnModeExitConfig
            || !mode.showInterstitialOnModeExitConfig.Value.ShowInterstitialAtStates.Contains(how)
        )
            return;
        var name = mode.showInterstitialOnModeExitConfig.Value.TrackingIdOverride;
        AdService.Instance.ShowInterstitial(
            new AdCallParameters(
                name.Length > 0 ? name : mode.gameModeConfig.Value.ModeTrackingID,
                $"{how}"
            )
        );
    }
}
