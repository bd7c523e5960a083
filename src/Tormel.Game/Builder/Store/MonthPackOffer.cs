using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Store;

/// <summary>Opens the calendar with the gems for each day.</summary>
sealed class MonthPackOffer()
    : PurchasableStoreItem(Configs.BrisquellStore.ThirtyDaysPackIAPProduct)
{
    public static readonly Saved<bool> Seen = new("ThirtyDaysHardCurrencyPack.Seen", false);

    public static string Text =>
        Localization.Current.BuilderMonthText(
            $"{MonthPack.Gems}",
            $"{MonthPack.Length}",
            $"{MonthPack.Gems * MonthPack.Length}"
        );

    public override bool IsOpen => MonthPack.Status == HardCurrencyPackOfferStatus.Unlocked;

    public override void Grant(Contexts contexts)
    {
        MonthPack.Begin();
        contexts.brisquell.Open<HardCurrencyPackOfferClaimedPopup>();
    }
}

[ViewAsset("HardCurrencyPackOfferPopup")]
public sealed class HardCurrencyPackOfferPopup : PuzzleOfferPopup
{
    protected override Saved<bool> Seen => MonthPackOffer.Seen;

    protected override void Build() =>
        Offer(
            new MonthPackOffer(),
            "store/gems-3",
            Localization.KeyBuilderMonthTitle,
            MonthPackOffer.Text,
            // A chest is larger than a bag.
            size: 480
        );
}
