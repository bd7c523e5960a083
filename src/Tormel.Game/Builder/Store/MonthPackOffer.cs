using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Store;

/// <summary>Opens the calendar with the gems for each day.</summary>
sealed class MonthPackOffer()
    : LevelOffer(
        Configs.BrisquellStore.ThirtyDaysPackIAPProduct,
        Configs.BrisquellOffer.ThirtyDaysHardCurrencyPackOfferUnlockLevel,
        seen
    )
{
    static readonly Saved<bool> seen = new("ThirtyDaysHardCurrencyPack.Seen", false);

    public override string Picture => "store/gems-3";

    public override string Title => Localization.KeyBuilderMonthTitle;

    public override string Text =>
        Localization.Current.BuilderMonthText(
            $"{MonthPack.Gems}",
            $"{MonthPack.Length}",
            $"{MonthPack.Gems * MonthPack.Length}"
        );

    public override bool IsOpen => MonthPack.Status == HardCurrencyPackOfferStatus.Unlocked;

    public override void Show(BrisquellContext builder) =>
        builder.Open<HardCurrencyPackOfferPopup>();

    public override void Grant(Contexts contexts)
    {
        MonthPack.Begin();
        contexts.brisquell.Open<HardCurrencyPackOfferClaimedPopup>();
    }
}

/// <summary>A chest is larger than a bag.</summary>
[ViewAsset("HardCurrencyPackOfferPopup")]
public sealed class HardCurrencyPackOfferPopup()
    : PuzzleOfferPopup(new MonthPackOffer(), figureSize: 480);
