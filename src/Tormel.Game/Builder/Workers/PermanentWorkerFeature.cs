/*
 * Brings the bought worker back whenever a board is loaded, since his home is marked as an unsaved
 * object.
 */
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Workers;

/// <summary>A worker who stays.</summary>
sealed class PermanentWorkerFeature : Feature
{
    public PermanentWorkerFeature(Contexts contexts) =>
        Add(contexts.brisquell.On(BrisquellMatcher.LoadedBoard.Added(), _ =>
            {
                if (PermanentWorkerOffer.Bought.Value)
                    PermanentWorkerService.CreatePermanentWorker(contexts);
            }));
}
