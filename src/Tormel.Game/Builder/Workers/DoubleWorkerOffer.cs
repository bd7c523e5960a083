using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Workers;

/// <summary>Twice as many workers in every house, for good.</summary>
sealed class DoubleWorkerOffer()
    : PurchasableStoreItem(Configs.BrisquellStore.DoubleWorkerOfferIAPProduct)
{
    public static readonly Saved<bool> Seen = new("DoubleWorker.OfferSeen", false);
    public static readonly Saved<bool> Bought = new("DoubleWorker.Purchased", false);

    public override bool IsOpen => Configs.BrisquellOffer.DoubleWorkerEnabled && !Bought.Value;

    public override void Grant(Contexts contexts) =>
        contexts.brisquell.isDoubleWorker = Bought.Value = true;
}

[ViewAsset("DoubleWorkerOfferPopupView")]
public sealed class DoubleWorkerOfferPopup : PuzzleOfferPopup
{
    protected override Saved<bool> Seen => DoubleWorkerOffer.Seen;

    protected override void Build() =>
        Offer(
            new DoubleWorkerOffer(),
            "builder/worker",
            Localization.KeyBuilderDoubleWorkerTitle,
            Localization.KeyBuilderDoubleWorkerText
        );
}
