namespace Tormel.Game.Builder.Workers;

/// <summary>A worker taps what he stands at, as the player would, with a breath in between.</summary>
sealed class ActivateWorkersSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<BrisquellEntity> workers = contexts.brisquell.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.ActivatedWorker).NoneOf(BrisquellMatcher.Destroyed)
    );

    readonly HashSet<string> touched = [];

    public void Execute()
    {
        touched.Clear();
        var now = (float)Host.Current.Clock.UnscaledTime;
        foreach (var worker in workers)
        {
            if (
                worker.activatedWorker.State != WorkerState.Activating
                || worker.lastActivated.Value >= now - worker.workerData.TickSpeed
                || contexts.brisquell.GetEntityWithBoardPosition(
                    worker.activatedWorker.TargetPosition
                )
                    is not { hasObjectId: true, hasWorkerLevel: false, isDestroyed: false } thing
                // The next one of its kind a step later: by then it may be better left alone.
                || !touched.Add(thing.objectId.Value)
            )
                continue;
            thing.isActivatedByWorker = thing.isActivatedBoardObject = true;
            worker.ReplaceLastActivated(now);
        }
    }
}
