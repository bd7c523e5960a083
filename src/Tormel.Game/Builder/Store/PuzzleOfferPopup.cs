namespace Tormel.Game.Builder.Store;

/// <summary>An offer for coins of the puzzle, which are shown above it.</summary>
public abstract class PuzzleOfferPopup(LevelOffer offer, float figureSize = 600) : SimplePopup
{
    protected override void Build()
    {
        offer.Seen.Value = true;
        ShowCoins();
        Figure(offer.Picture, figureSize);
        Add(
            Kit.Heading(Kit.Title(offer.Title), Kit.Subtitle(offer.Text)),
            Kit.Caption(Localization.KeyBuilderStoreForLevelCoins),
            BuyButton(),
            Answer(Localization.KeyAnswerNotNow)
        );
    }

    UiButton BuyButton()
    {
        var button = Kit.Button(
            Once(() => Contexts.brisquell.CreateEntity().AddRequestStoreOfferPurchase(offer)),
            UiButtonStyle.Sun,
            Kit.Coins(offer.Price)
        );
        button.IsEnabled = offer.IsAffordable;
        button.WhyNot = static () => Localization.KeyBuilderStorePuzzleShortText;
        return button.Sized(720, 172);
    }
}
