using Tormel.Game.Modes.Tutorials;

namespace Tormel.Game.Modes.Framework;

/// <summary>A part that several modes are made of, with its settings for one mode.</summary>
[Kinds(
    typeof(LevelModuleConfig),
    typeof(DefaultGameModeUiConfig),
    typeof(ForceSkinModuleConfig),
    typeof(GameModeTutorialConfig),
    typeof(IncomeConfig),
    typeof(LevelCompletePopupConfig),
    typeof(ShowInterstitialOnExitConfig)
)]
public interface IGameModeModuleConfig;
