using Tormel.Game.Levels.Ending;
using Tormel.Game.Modes.Framework;
using Tormel.Game.Modes.Framework.Ending;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Modes.ColoredBlocks;

/// <summary>No moves left.</summary>
[ViewAsset("ColorModeLevelFailPopup")]
public sealed class ColoredModeLevelFailPopup : ModeFailPopup
{
    static ColoredMode? Mode => GameModeManagementService.Running as ColoredMode;

    protected override void Build()
    {
        var (title, text) = LevelEndTitles.OfLoss(Localization.KeyLevelFailOutOfMoves);
        Fail(
            title,
            text,
            Localization.Current.ColoredBlocksModeFailPopupReviveMove(
                $"{Contexts.game.currentColorModeLevelData.Value.MovementRefillAmount}"
            ),
            "color_track_moves",
            static () => Mode?.GoOn(),
            Localization.KeyLevelFailContinue
        );
    }

    /// <summary>The same level again.</summary>
    protected override void EndGame()
    {
        Mode?.Report("retry");
        GameModeManagementService.RestartGameMode();
    }
}
