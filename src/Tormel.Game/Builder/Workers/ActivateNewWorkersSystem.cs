/*
 * Keeps the number of workers in step with the boost. While it runs, each house is filled up to
 * the count from WorkerService; without it, workers of ordinary houses are set to Resetting, and
 * WalkWorkersSystem destroys them on arrival.
 */
namespace Tormel.Game.Builder.Workers;

/// <summary>While workers are called, all who live on the board come out, those of new houses too; afterwards they go home.</summary>
sealed class ActivateNewWorkersSystem(Contexts contexts) : IExecuteSystem
{
    readonly BrisquellContext builder = contexts.brisquell;
    readonly Group<BrisquellEntity> homes = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.IdleTimer, BrisquellMatcher.BoardPosition)
            .NoneOf(BrisquellMatcher.Destroyed)
    );
    readonly Group<BrisquellEntity> workers = contexts.brisquell.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.ActivatedWorker).NoneOf(BrisquellMatcher.Destroyed)
    );

    public void Execute()
    {
        if (!builder.hasLoadedBoard)
            return;
        if (builder.hasActivateWorkersBoost)
            CallAll();
        else if (workers.Count > 0)
            SendHome();
    }

    void CallAll()
    {
        var config = Configs.BrisquellRewardedVideos;
        foreach (var home in homes)
        {
            // A house for four with three out gives 1. Workers still walking home count too, so
            // they are replaced only once they are gone. Zero or less creates nobody and removes
            // nobody.
            var missing =
                WorkerService.CountOf(contexts, home)
                - builder.GetEntitiesWithActivatedWorker(home.entityId.Value).Count;
            for (; missing > 0; missing--)
                WorkerService.Create(
                    contexts,
                    home,
                    config.ActivatedWorkerTimePerPoint,
                    config.ActivateWorkersActionDuration
                );
        }
    }

    /// <summary>Who was hired for good stays at work.</summary>
    void SendHome()
    {
        // Those already Resetting are skipped, so they aren't sent again each time. A worker whose
        // home has left the board is passed over here; ControlActivatedWorkersSystem destroys him.
        foreach (var worker in workers)
            if (
                worker.activatedWorker.State != WorkerState.Resetting
                && builder.GetEntityWithEntityId(worker.activatedWorker.OwnerEntityId) is { } home
                && home is { isPermanentWorker: false, hasBoardPosition: true }
            )
                worker.ModifyActivatedWorker(home.boardPosition.Value, WorkerState.Resetting);
    }
}
