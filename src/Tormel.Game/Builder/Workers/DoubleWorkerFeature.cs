namespace Tormel.Game.Builder.Workers;

/// <summary>A second worker for each job.</summary>
sealed class DoubleWorkerFeature : Feature
{
    public DoubleWorkerFeature(Contexts contexts) =>
        Add(new AtStart(() => contexts.brisquell.isDoubleWorker = DoubleWorkerOffer.Bought.Value));
}
