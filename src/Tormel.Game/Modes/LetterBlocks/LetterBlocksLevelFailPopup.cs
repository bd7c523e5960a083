using Tormel.Game.Modes.Framework.Ending;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Modes.LetterBlocks;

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
