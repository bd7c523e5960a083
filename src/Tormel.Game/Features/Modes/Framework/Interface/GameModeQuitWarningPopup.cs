/*
 * Asks the player whether to leave the running mode, whose name it takes from gameModeConfig, so
 * that must be set when the popup is built. Only Quit ends the mode; a completed level merely
 * closes the popup.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Modes.Framework.Interface;

/// <summary>Asks before a mode's level is given up. A level that is won meanwhile answers the question.</summary>
[ViewAsset("GameModeQuitWarningPopup")]
public sealed class GameModeQuitWarningPopup : SimplePopup, IAnyLevelCompleteListener
{
    protected override void Build()
    {
        Scope.Listen<IAnyLevelCompleteListener>(this);
        var mode = Localization.Current[Contexts.gameMode.gameModeConfig.Value.ModeName];
        Add(
            Title(Localization.Current.GameModeQuitTitle(mode)),
            MainAnswer(Localization.KeyGameModeQuitStay),
            At(
                0,
                Button(Localization.KeyGameModeQuitLeave, Quit, UiButtonStyle.Light).Sized(720, 140)
            )
        );
        CloseButton();
    }

    public void OnAnyLevelComplete(GameEntity entity) => Close();

    /// <summary>
    /// The end type has an effect: with IncrementLevelOnExit, SkipLevel saves the next level number
    /// for a quit.
    /// </summary>
    static void Quit() =>
        GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
}
