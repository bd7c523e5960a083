using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Workers;

/// <summary>A second worker for each job.</summary>
sealed class DoubleWorkerFeature : Feature
{
    public DoubleWorkerFeature(Contexts contexts)
    {
        Add(new AtStart(() => contexts.brisquell.isDoubleWorker = DoubleWorkerOffer.Bought.Value));
        Add(
            new LevelOfferSystem(
                contexts,
                static level =>
                    Configs.BrisquellOffer.DoubleWorkerEnabled
                    && level >= Configs.BrisquellOffer.DoubleWorkerUnlockLevel
                    && !DoubleWorkerOffer.Seen.Value,
                () => contexts.brisquell.Open<DoubleWorkerOfferPopup>()
            )
        );
    }
}
