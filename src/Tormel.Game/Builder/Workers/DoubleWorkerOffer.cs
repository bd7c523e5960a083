/*
 * Sells the doubling of workers per house. The purchase is stored in Bought, which
 * DoubleWorkerFeature copies to the context at the start; WorkerService reads only the context's
 * flag.
 */
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Workers;

/// <summary>Twice as many workers in every house, for good.</summary>
sealed class DoubleWorkerOffer()
    : LevelOffer(
        Configs.BrisquellStore.DoubleWorkerOfferIAPProduct,
        Configs.BrisquellOffer.DoubleWorkerUnlockLevel,
        seen
    )
{
    static readonly Saved<bool> seen = new("DoubleWorker.OfferSeen", false);
    public static readonly Saved<bool> Bought = new("DoubleWorker.Purchased", false);

    public override string Picture => "builder/worker";

    public override string Title => Localization.KeyBuilderDoubleWorkerTitle;

    public override string Text => Localization.KeyBuilderDoubleWorkerText;

    static bool IsEnabled => Configs.BrisquellOffer.DoubleWorkerEnabled;

    /// <summary>
    /// Once bought it stays in the store even if the offer is switched off.
    /// </summary>
    public override bool IsInStore => base.IsInStore && (IsEnabled || Bought.Value);

    public override bool IsOpen => IsEnabled && !Bought.Value;

    public override void Show(BrisquellContext builder) => builder.Open<DoubleWorkerOfferPopup>();

    /// <summary>
    /// Sets the saved value and the live flag together, so a level 1 house goes from 2 workers to 4
    /// without a restart.
    /// </summary>
    public override void Grant(Contexts contexts) =>
        contexts.brisquell.isDoubleWorker = Bought.Value = true;
}

[ViewAsset("DoubleWorkerOfferPopupView")]
public sealed class DoubleWorkerOfferPopup() : PuzzleOfferPopup(new DoubleWorkerOffer());
