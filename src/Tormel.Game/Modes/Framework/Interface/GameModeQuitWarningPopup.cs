using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Modes.Framework.Interface;

/// <summary>Asks before a mode's level is given up.</summary>
[ViewAsset(Asset)]
public sealed class GameModeQuitWarningPopup : SimplePopup
{
    public const string Asset = "GameModeQuitWarningPopup";

    protected override void Build()
    {
        var mode = Localization.Current[Contexts.gameMode.gameModeConfig.Value.ModeName];
        Add(
            Title(Localization.Current.GameModeQuitTitle(mode)),
            MainAnswer(Localization.KeyAnswerGoOn),
            At(
                0,
                Button(Localization.KeyGameModeQuitLeave, Quit, UiButtonStyle.Light).Sized(720, 140)
            )
        );
        CloseButton();
    }

    static void Quit() =>
        GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
}
