using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Ending;

namespace Tormel.Game.Features.Modes.ColoredBlocks;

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
