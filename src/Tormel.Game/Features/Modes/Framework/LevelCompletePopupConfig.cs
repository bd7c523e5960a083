namespace Tormel.Game.Features.Modes.Framework;

/// <summary>What a mode shows when its level is won.</summary>
public sealed record LevelCompletePopupConfig : IGameModeModuleConfig
{
    /// <summary>Otherwise the mode's next level follows.</summary>
    public bool ReturnToNormalTrackOnComplete { get; init; }

    /// <summary>Shown as it stands.</summary>
    public string SubtitleText { get; init; } = "";
    public AssetReference CustomPopupAssetReference { get; init; } = AssetReference.None;
    public bool AutoSetupCoinMultiplier { get; init; } = true;

    public void Init(Contexts contexts) => contexts.gameMode.ReplaceLevelCompletePopupConfig(this);

    public void OnModeExit(Contexts contexts)
    {
        if (contexts.gameMode.hasLevelCompletePopupConfig)
            contexts.gameMode.RemoveLevelCompletePopupConfig();
    }
}
