/*
 * Moves every worker in a straight line towards his target and changes his state on arrival.
 * Walking becomes Activating, Resetting ends in his destruction, and Idle stays as it is.
 */
using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Workers;

/// <summary>Workers go where they are sent. There they begin to work, or are at home.</summary>
sealed class WalkWorkersSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<BrisquellEntity> workers = contexts.brisquell.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.ActivatedWorker).NoneOf(BrisquellMatcher.Destroyed)
    );

    public void Execute()
    {
        foreach (var worker in workers)
        {
            var its = worker.activatedWorker;
            var (from, to) = (
                worker.brisquellPosition3.Value,
                GridService.GridToWorldWithElevation(contexts.brisquell, its.TargetPosition)
            );
            // MoveSpeed is time per unit: at 0.5 and a step of 0.02 seconds he covers 0.04 units.
            var way = Host.Current.Clock.Delta / worker.workerData.MoveSpeed;
            if (Vector3.Distance(from, to) > way)
            {
                worker.ReplaceBrisquellPosition3(from + Vector3.Normalize(to - from) * way);
                continue;
            }
            // A worker who stands still gets no replaced position, and so causes no change events.
            if (from != to)
                worker.ReplaceBrisquellPosition3(to);
            if (its.State == WorkerState.Walking)
                its.State = WorkerState.Activating;
            else if (its.State == WorkerState.Resetting)
                worker.isDestroyed = true;
        }
    }
}
