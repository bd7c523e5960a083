/*
 * Builds a popup of a title, a text and one button that closes it; that button is also kept as
 * WayBack.
 */
namespace Tormel.Game.Base.Ads;

/// <summary>Tells that a break can't be taken now.</summary>
[ViewAsset("NoAdsPopup")]
sealed class NoAdsAvailablePopupView : Popup
{
    protected override void Build() =>
        Add(
            Kit.Title(Localization.KeyNoAdsAvailableTitle),
            Kit.Copy(Localization.KeyNoAdsAvailableSubtitle),
            WayBack = Kit.MainButton(Localization.KeyNoAdsAvailableContinueButton, Close)
        );
}
