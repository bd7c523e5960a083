namespace Tormel.Game.Builder.Store;

/// <summary>Takes an offer, for coins of the puzzle or for nothing. It says when it can't be had now.</summary>
sealed class OfferButton : PriceButton
{
    readonly PurchasableStoreItem item;

    public OfferButton(PurchasableStoreItem item)
        : base(() =>
            Contexts.sharedInstance.brisquell.CreateEntity().AddRequestStoreOfferPurchase(item)
        )
    {
        this.item = item;
        WhyNot = () => item.IsOpen ? Localization.KeyBuilderStorePuzzleShortText : item.WhyClosed;
        Add(new Refreshing(Refresh));
    }

    void Refresh()
    {
        IsEnabled = item is { IsOpen: true, IsAffordable: true };
        if (!item.IsOpen)
            Show("check", "");
        else if (item.Price > 0)
            Show("coin", Kit.Grouped(item.Price));
        else
            Show(null, Localization.KeyBuilderStoreFree);
    }
}
