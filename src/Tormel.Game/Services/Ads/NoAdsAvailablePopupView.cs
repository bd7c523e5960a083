using Tormel.Game.Ui.Views;

namespace Tormel.Game.Services.Ads;

/// <summary>Tells that a break can't be taken now.</summary>
[ViewAsset(Asset)]
sealed class NoAdsAvailablePopupView : Popup
{
    public const string Asset = "NoAdsPopup";

    protected override void Build() =>
        Add(
            Kit.Title(Localization.KeyNoAdsAvailableTitle),
            Kit.Copy(Localization.KeyNoAdsAvailableSubtitle),
            WayBack = Kit.MainButton(Localization.KeyNoAdsAvailableContinueButton, Close)
        );
}
