namespace Tormel.Game.Builder.Store;

/// <summary>Something on offer that hands itself over when it is taken.</summary>
public abstract class PurchasableStoreItem(StoreOfferData offer)
{
    public string Id => offer.Id;

    /// <summary>In coins of the puzzle; 0 = for nothing.</summary>
    public int Price => offer.Price;

    public bool IsAffordable => CurrencyService.GetGoldCurrencyBalance() >= Price;

    /// <summary>It can be had now.</summary>
    public virtual bool IsOpen => true;

    /// <summary>Said when it can't be had.</summary>
    public virtual string WhyClosed => Localization.KeyBuilderStoreTaken;

    public abstract void Grant(Contexts contexts);
}
