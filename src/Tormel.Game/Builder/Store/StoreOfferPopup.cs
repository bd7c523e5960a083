namespace Tormel.Game.Builder.Store;

/// <summary>Leads to the offers.</summary>
[ViewAsset("StoreOfferPopup")]
public sealed class StoreOfferPopup : OfferPopup
{
    protected override void Build() =>
        Offer(
            "store/gems-2",
            Localization.KeyStoreOfferPopupTitle,
            Localization.KeyStoreOfferPopupDescription,
            () => StoreNavigation.Open(Contexts, StoreUiTab.Offers),
            Localization.KeyStoreOfferPopupOpenButton
        );
}
