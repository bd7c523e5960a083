/*
 * Fills the shared fail popup with the letter mode's texts. The button names MaxLife, the same
 * number that its callback, LetterBlocksMode.GoOn, adds to the extra lives.
 */
using Tormel.Game.Features.Modes.Framework.Ending;

namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>No lives left.</summary>
[ViewAsset("LetterModeLevelFailPopup")]
public sealed class LetterBlocksLevelFailPopup : ModeFailPopup
{
    protected override void Build() =>
        Fail(
            Localization.KeyTormelLetterBlocksFailPopupTitle,
            Localization.KeyTormelLetterBlocksFailPopupSubTitle,
            Localization.Current.TormelLetterBlocksFailPopupContinueButton(
                $"{Configs.LetterBlocks.MaxLife}"
            ),
            "letter_mode_add_life",
            LetterBlocksMode.GoOn
        );
}
