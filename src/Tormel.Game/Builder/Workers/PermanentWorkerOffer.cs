using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Workers;

/// <summary>A worker of the player's own, who never goes home.</summary>
sealed class PermanentWorkerOffer()
    : PurchasableStoreItem(Configs.BrisquellStore.PermanentWorkerIAPProduct)
{
    public static readonly Saved<bool> Seen = new("PermanentWorkerPopupShown", false);
    public static readonly Saved<bool> Bought = new("PermanentWorker", false);

    public override bool IsOpen => !Bought.Value;

    public override void Grant(Contexts contexts)
    {
        Bought.Value = true;
        PermanentWorkerService.CreatePermanentWorker(contexts);
    }
}

[ViewAsset("PermanentWorkerPopup")]
public sealed class PermanentWorkerPopup : PuzzleOfferPopup
{
    protected override Saved<bool> Seen => PermanentWorkerOffer.Seen;

    protected override void Build() =>
        Offer(
            new PermanentWorkerOffer(),
            "builder/worker",
            Localization.KeyBuilderPermanentWorkerTitle,
            Localization.KeyBuilderPermanentWorkerText
        );
}
