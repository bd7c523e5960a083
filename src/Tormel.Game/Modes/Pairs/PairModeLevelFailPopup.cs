using Tormel.Game.Modes.Framework;
using Tormel.Game.Modes.Framework.Ending;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Modes.Pairs;

/// <summary>A bomb went off.</summary>
[ViewAsset("PairModeLevelFailPopup")]
public sealed class PairModeLevelFailPopup : ModeFailPopup
{
    protected override void Build() =>
        Fail(
            Localization.KeyTormelPairModeFailPopupTitle,
            Localization.KeyTormelPairModeFailPopupSubTitle,
            Localization.KeyTormelPairModeFailPopupContinueButton,
            "pair_retry",
            static () => (GameModeManagementService.Running as PairMode)?.TryAgain()
        );
}
