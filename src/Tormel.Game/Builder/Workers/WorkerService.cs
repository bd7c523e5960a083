using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Workers;

public static class WorkerService
{
    /// <summary>People from grander houses don't work with their hands.</summary>
    const int HighestWorkerLevel = 2;

    /// <summary>How many workers live in a house: each pair that was put together has room for twice as many.</summary>
    public static int CountOf(Contexts contexts, BrisquellEntity home) =>
        home.isPermanentWorker ? 1
        : home is { hasIdleTimer: true, hasWorkerLevel: true, hasDupe: false, isObscured: false }
        && home.workerLevel.Value <= HighestWorkerLevel
            ? (1 << home.workerLevel.Value) * (contexts.brisquell.isDoubleWorker ? 2 : 1)
        : 0;

    public static bool IsAnybodyHome(Contexts contexts) =>
        contexts
            .brisquell.GetGroup(BrisquellMatcher.IdleTimer)
            .Any(home => CountOf(contexts, home) > 0);

    /// <summary>A worker steps out of his house.</summary>
    public static void Create(
        Contexts contexts,
        BrisquellEntity home,
        float moveSpeed,
        float tickSpeed
    )
    {
        var worker = contexts.brisquell.CreateEntity();
        var cell = home.boardPosition.Value;
        worker.AddActivatedWorker(cell, home.entityId.Value, WorkerState.Idle);
        worker.AddWorkerData(moveSpeed, tickSpeed);
        worker.AddLastActivated((float)Host.Current.Clock.UnscaledTime);
        worker.AddBrisquellPosition3(GridService.GridToWorld(cell));
    }
}
