using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Store;

/// <summary>Coins or gems by the handful, the bag or the chest.</summary>
sealed class GoodsTile : Panel
{
    public GoodsTile(string picture, string amount, UiButton button)
    {
        // The lid of a chest stands higher than its picture.
        Padding = new(20, 56, 20, 28);
        Spacing = 18;
        this.Put(
            new Toy(Configs.BrisquellStore.StoreAssetsFolderPath + picture, 160),
            Kit.Text(amount, new(52, FontWeight.Black, Tones.Ink), TextAlign.Center),
            button.Sized(250, 108)
        );
    }

    public static GoodsTile Of(ShopIapData gems) =>
        new(
            gems.IconPath,
            Kit.Grouped(gems.HardCurrencyAmount),
            new OfferButton(new GemPack(gems))
        );

    public static GoodsTile Of(Contexts contexts, ShopSoftCurrencyData coins)
    {
        var button = new PriceButton(() =>
            contexts.brisquell.CreateEntity().AddRequestStoreSoftCurrencyPurchase(coins)
        );
        button.Show(BrisquellCurrencyType.HardCurrency, coins.GetHardCurrencyAmount());
        var amount = ResolveStoreSoftCurrencyPurchaseSystem.AmountOf(contexts, coins);
        return new(coins.IconPath, ConversionUtils.ToAA(amount), button);
    }
}
