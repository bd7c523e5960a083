using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Workers;

/// <summary>A worker who stays.</summary>
sealed class PermanentWorkerFeature : Feature
{
    public PermanentWorkerFeature(Contexts contexts)
    {
        Add(contexts.brisquell.On(BrisquellMatcher.LoadedBoard.Added(), _ =>
            {
                if (PermanentWorkerOffer.Bought.Value)
                    PermanentWorkerService.CreatePermanentWorker(contexts);
            }));
        Add(
            new LevelOfferSystem(
                contexts,
                static level =>
                    level >= Configs.BrisquellOffer.PermanentWorkerUnlockLevel
                    && !PermanentWorkerOffer.Seen.Value
                    && !PermanentWorkerOffer.Bought.Value,
                () => contexts.brisquell.Open<PermanentWorkerPopup>()
            )
        );
    }
}
