using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Ending;

namespace Tormel.Game.Features.Modes.Pairs;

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
