using Tormel.Game.Features.Modes.Tutorials;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>
/// A part that several modes are made of, with its settings for one mode. It makes itself known as a component of the mode
/// that runs, and the part's systems act on that.
/// </summary>
[Kinds(
    typeof(LevelModuleConfig),
    typeof(DefaultGameModeUiConfig),
    typeof(ForceSkinModuleConfig),
    typeof(GameModeTutorialConfig),
    typeof(IncomeConfig),
    typeof(LevelCompletePopupConfig),
    typeof(ShowInterstitialOnExitConfig),
    typeof(EmptyModuleConfig)
)]
public interface IGameModeModuleConfig
{
    /// <summary>The mode starts, or starts anew.</summary>
    void Init(Contexts contexts);

    /// <summary>The mode is over, in whatever way.</summary>
    void OnModeExit(Contexts contexts);
}
