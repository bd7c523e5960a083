namespace Tormel.Game.Features.Modes.Framework;

/// <summary>The interface around a mode's level.</summary>
public sealed record DefaultGameModeUiConfig : IGameModeModuleConfig
{
    /// <summary>Shows the bar with quit and restart.</summary>
    public bool IsOperationsUiActive { get; init; } = true;

    /// <summary>Quitting asks first.</summary>
    public bool QuitWarningPopupActive { get; init; }
    public bool DarkModeActive { get; init; }
    public bool RestartButtonActive { get; init; } = true;
    public IReadOnlyList<AssetReference> OtherUiAssetReferences { get; init; } = [];

    public void Init(Contexts contexts) => contexts.gameMode.ReplaceDefaultGameModeUiConfig(this);

    public void OnModeExit(Contexts contexts)
    {
        if (contexts.gameMode.hasDefaultGameModeUiConfig)
            contexts.gameMode.RemoveDefaultGameModeUiConfig();
    }
}
