/*
 * Draws the workers from a list of reusable figures. Refresh hands figures out in order, first to
 * the worker entities and then, without the boost, to the residents of each house, who have no
 * entities of their own. Figures left over are removed at the end.
 */
using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Workers;

/// <summary>All workers on the board: those who are out at work, and those who stand in front of their houses.</summary>
sealed class WorkersLayer : Element
{
    const float Cell = GridService.GridElementSize;

    readonly Contexts contexts;
    readonly Predicate<BrisquellEntity> isSeen;
    readonly Group<BrisquellEntity> workers;
    readonly Group<BrisquellEntity> homes;
    /// <summary>
    /// A figure belongs to a place in this list, not to a worker.
    /// </summary>
    readonly List<WorkerControllerView> figures = [];

    /// <param name="isSeen">A new house can still be hidden behind what it was made of.</param>
    public WorkersLayer(Contexts contexts, Predicate<BrisquellEntity> isSeen)
        : base("workers")
    {
        (this.contexts, this.isSeen) = (contexts, isSeen);
        workers = contexts.brisquell.GetGroup(
            BrisquellMatcher
                .AllOf(BrisquellMatcher.ActivatedWorker)
                .NoneOf(BrisquellMatcher.Destroyed)
        );
        homes = contexts.brisquell.GetGroup(
            BrisquellMatcher
                .AllOf(
                    BrisquellMatcher.IdleTimer,
                    BrisquellMatcher.BoardPosition,
                    BrisquellMatcher.BrisquellPosition3
                )
                .NoneOf(BrisquellMatcher.Destroyed, BrisquellMatcher.Flying)
        );
        SizeDelta = Vector2.Zero;
        this.At(Vector2.Zero);
    }

    public void Refresh()
    {
        var shown = 0;
        // The creation index spreads workers over four places in a tile, so those created one
        // after another don't stand on the same spot.
        foreach (var worker in workers)
            Next(ref shown)
                .Show(
                    contexts.brisquell,
                    worker.brisquellPosition3.Value + Beside(worker.creationIndex % 4, 4),
                    worker.activatedWorker.State
                );
        // During the boost the residents are out as worker entities and would otherwise be drawn
        // twice.
        if (!contexts.brisquell.hasActivateWorkersBoost)
            foreach (var home in homes)
            {
                var count = isSeen(home) ? WorkerService.CountOf(contexts, home) : 0;
                // One resident stands in the middle; two stand 0.2 of a cell to the left and right
                // of it.
                for (var i = 0; i < count; i++)
                    Next(ref shown)
                        .Show(
                            contexts.brisquell,
                            home.brisquellPosition3.Value + Beside(i, count),
                            WorkerState.Idle
                        );
            }
        // Trimming from the end keeps the figures just shown, which fill the front of the list.
        while (figures.Count > shown)
        {
            figures[^1].Go();
            figures.RemoveAt(figures.Count - 1);
        }
    }

    /// <summary>
    /// Raises the count by one per call, so the list is never more than one figure short.
    /// </summary>
    WorkerControllerView Next(ref int shown)
    {
        if (figures.Count == shown)
            figures.Add(WorkerControllerView.Create(this));
        return figures[shown++];
    }

    /// <summary>In a row at the foot of the tile, so that nobody hides another.</summary>
    static Vector3 Beside(int place, int count) =>
        new Vector3((place + 0.5f) / count - 0.5f, -0.34f, 0) * (Cell * 0.8f);
}
