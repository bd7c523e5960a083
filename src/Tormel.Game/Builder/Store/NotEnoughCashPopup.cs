namespace Tormel.Game.Builder.Store;

/// <summary>Too few gems, and where there are more.</summary>
[ViewAsset("NotEnoughCashPopup")]
public sealed class NotEnoughCashPopup : SimplePopup
{
    protected override void Build() =>
        Add(
            Kit.Icon("gem", 220),
            Kit.Title(Localization.KeyStoreNotEnoughCashPopupTitle),
            Kit.Copy(Localization.KeyStoreNotEnoughCashPopupSubtitle),
            MainAnswer(Localization.KeyStoreNotEnoughCashPopupButton, () =>
                StoreNavigation.Open(Contexts, StoreUiTab.Offers)
            ),
            Answer(Localization.KeyAnswerNotNow)
        );
}
