/*
 * Sells the permanent worker. The saved flag closes the offer for good and lets
 * PermanentWorkerFeature create him again with each board.
 */
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Workers;

/// <summary>A worker of the player's own, who never goes home.</summary>
sealed class PermanentWorkerOffer()
    : LevelOffer(
        Configs.BrisquellStore.PermanentWorkerIAPProduct,
        Configs.BrisquellOffer.PermanentWorkerUnlockLevel,
        seen
    )
{
    static readonly Saved<bool> seen = new("PermanentWorkerPopupShown", false);
    public static readonly Saved<bool> Bought = new("PermanentWorker", false);

    public override string Picture => "builder/worker";

    public override string Title => Localization.KeyBuilderPermanentWorkerTitle;

    public override string Text => Localization.KeyBuilderPermanentWorkerText;

    public override bool IsOpen => !Bought.Value;

    public override void Show(BrisquellContext builder) => builder.Open<PermanentWorkerPopup>();

    public override void Grant(Contexts contexts)
    {
        Bought.Value = true;
        // Does nothing without a loaded board, or if he is already there. A purchase made without
        // a board still counts: the flag set before this brings him when one loads.
        PermanentWorkerService.CreatePermanentWorker(contexts);
    }
}

[ViewAsset("PermanentWorkerPopup")]
public sealed class PermanentWorkerPopup() : PuzzleOfferPopup(new PermanentWorkerOffer());
