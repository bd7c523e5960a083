using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Workers;

/// <summary>A second worker for each job.</summary>
sealed class DoubleWorkerFeature : Feature
{
    public DoubleWorkerFeature(Contexts contexts)
    {
        Add(new AtStart(() => contexts.brisquell.isDoubleWorker = DoubleWorkerOffer.Bought.Value));
        Add(
            new LevelOfferSystem<DoubleWorkerOfferPopup>(contexts, static level =>
                Configs.BrisquellOffer.DoubleWorkerEnabled
                && level >= Configs.BrisquellOffer.DoubleWorkerUnlockLevel
                && !DoubleWorkerOffer.Seen.Value
            )
        );
    }
}
