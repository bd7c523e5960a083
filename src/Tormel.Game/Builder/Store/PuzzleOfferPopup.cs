namespace Tormel.Game.Builder.Store;

/// <summary>An offer for coins of the puzzle, which are shown above it.</summary>
public abstract class PuzzleOfferPopup : SimplePopup
{
    /// <summary>Remembers that the offer was seen: it opens by itself once.</summary>
    protected abstract Saved<bool> Seen { get; }

    protected void Offer(
        PurchasableStoreItem item,
        string picture,
        string title,
        string text,
        float size = 600
    )
    {
        Seen.Value = true;
        ShowCoins();
        Figure(picture, size);
        Add(
            Kit.Heading(Kit.Title(title), Kit.Subtitle(text)),
            Kit.Caption(Localization.KeyBuilderStoreForLevelCoins),
            MakeButton(item),
            Answer(Localization.KeyAnswerNotNow)
        );
    }

    UiButton MakeButton(PurchasableStoreItem item)
    {
        var button = Kit.Button(
            Once(() => Contexts.brisquell.CreateEntity().AddRequestStoreOfferPurchase(item)),
            UiButtonStyle.Sun,
            Kit.Coins(item.Price)
        );
        button.IsEnabled = CurrencyService.GetGoldCurrencyBalance() >= item.Price;
        button.WhyNot = static () => Localization.KeyBuilderStorePuzzleShortText;
        return button.Sized(720, 172);
    }
}
