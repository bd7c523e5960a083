namespace Tormel.Game.Builder.Entry;

/// <summary>Tells the player of the puzzle, once, that there is an island to build on.</summary>
[ViewAsset("BrisquellOfferPopup")]
public sealed class BrisquellOfferPopup : OfferPopup
{
    public static readonly Saved<int> Seen = new("BQLOfferPopupSeen", 0);

    protected override void Build() =>
        Offer(
            "builder/lighthouse",
            Localization.KeyBuilderOfferTitle,
            Localization.KeyBuilderOfferText,
            OpenGameSystem.Request,
            Localization.KeyBuilderOfferGo,
            Localization.KeyBuilderOfferLater
        );
}
