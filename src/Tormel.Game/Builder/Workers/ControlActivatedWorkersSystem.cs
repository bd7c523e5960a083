/*
 * Hands out targets to the workers in two steps each time it runs. LeaveWhatIsDone checks every
 * worker's present job and fills two scratch collections: who is idle and which cells are taken.
 * FindWork then pairs up stacks and, if a cell is empty, turns to crates. It only sets targets and
 * states; WalkWorkersSystem does the moving and ActivateWorkersSystem the tapping.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Workers;

/// <summary>
/// Finds work for everybody: first stacks that go together, each with one worker for two of them, then crates. Who finds
/// none goes home.
/// </summary>
sealed class ControlActivatedWorkersSystem(Contexts contexts) : IExecuteSystem
{
    readonly BrisquellContext builder = contexts.brisquell;
    readonly Group<BrisquellEntity> workers = contexts.brisquell.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.ActivatedWorker).NoneOf(BrisquellMatcher.Destroyed)
    );
    /// <summary>
    /// What a worker may touch at all. IsWork tests against this group too, so a thing that becomes
    /// obscured or is destroyed loses its worker.
    /// </summary>
    readonly Group<BrisquellEntity> things = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(
                BrisquellMatcher.ObjectId,
                BrisquellMatcher.BoardPosition,
                BrisquellMatcher.StackSize
            )
            .NoneOf(
                BrisquellMatcher.Obscured,
                BrisquellMatcher.PremiumCrate,
                BrisquellMatcher.IapCrate,
                BrisquellMatcher.Dupe,
                BrisquellMatcher.WorkerLevel,
                BrisquellMatcher.Destroyed
            )
    );

    readonly Queue<BrisquellEntity> idle = [];
    readonly HashSet<Vector2Int> taken = [];
    /// <summary>
    /// How many free things of each object id the current search has met.
    /// </summary>
    readonly Dictionary<string, int> seen = [];

    public void Execute()
    {
        if (workers.Count == 0 || builder is not { hasLoadedBoard: true, hasLockedAreaMap: true })
            return;
        LeaveWhatIsDone();
        if (idle.Count > 0)
            FindWork();
    }

    /// <summary>Also tells who has nothing to do, and what the others work at.</summary>
    void LeaveWhatIsDone()
    {
        idle.Clear();
        taken.Clear();
        var free = GridService.GetEmptyTilesCount(builder);
        foreach (var worker in workers)
        {
            var its = worker.activatedWorker;
            // Without a home on the board there is nowhere to return to, so the worker goes as
            // well.
            if (
                builder.GetEntityWithEntityId(its.OwnerEntityId)
                is not { hasBoardPosition: true } home
            )
            {
                worker.isDestroyed = true;
                continue;
            }
            // On his way out for good: he neither gets new work nor keeps a cell taken.
            if (its.State == WorkerState.Resetting)
                continue;
            // Each of them may need a free cell for what he takes out of a crate.
            if (its.State != WorkerState.Idle && !IsWork(its.TargetPosition, free--))
                worker.ModifyActivatedWorker(home.boardPosition.Value, WorkerState.Idle);
            // Read afresh, because the call above may just have made him idle. In the other branch
            // nothing was replaced, so the target in hand is still the current one.
            if (worker.activatedWorker.State == WorkerState.Idle)
                idle.Enqueue(worker);
            else
                taken.Add(its.TargetPosition);
        }
    }

    void FindWork()
    {
        seen.Clear();
        foreach (var thing in things)
            if (CanJoin(thing) && !taken.Contains(thing.boardPosition.Value))
            {
                // Every second one of a kind gets a worker: of four alike, the second and fourth;
                // of three, only the second, and the last is left over.
                var before = seen.GetValueOrDefault(thing.objectId.Value);
                seen[thing.objectId.Value] = before + 1;
                // The first of two waits for the other to draw it in.
                if (before % 2 == 1)
                    Send(thing);
            }
        // Opening a crate needs an empty cell, joining two stacks doesn't; that is why only crates
        // depend on this.
        if (!GridService.IsAnyTileEmpty(builder))
            return;
        foreach (var thing in things)
            if (IsCrate(thing) && !taken.Contains(thing.boardPosition.Value))
                Send(thing);
    }

    void Send(BrisquellEntity thing)
    {
        // With nobody idle left this does nothing, so the loops above may simply run on.
        if (idle.TryDequeue(out var worker))
            worker.ModifyActivatedWorker(thing.boardPosition.Value, WorkerState.Walking);
    }

    /// <summary>
    /// The free cells passed in shrink by one for each busy worker checked. With one free cell, the
    /// first worker at a crate sees 1 and stays, the second sees 0 and turns idle.
    /// </summary>
    bool IsWork(Vector2Int cell, int free) =>
        builder.GetEntityWithBoardPosition(cell) is { } thing
        && things.Contains(thing)
        && (IsCrate(thing) ? free > 0 : CanJoin(thing));

    bool IsCrate(BrisquellEntity thing) =>
        thing.stackSize.Value > 0
        && builder.configMap.IsResourceNode(thing.objectId.Value)
        && !GridService.IsBoardPositionVine(builder, thing.boardPosition.Value);

    /// <summary>
    /// Beyond being able to evolve, the thing needs a partner of the same id elsewhere on the
    /// board.
    /// </summary>
    bool CanJoin(BrisquellEntity thing) =>
        thing.stackSize.Value > 0
        && GridService.CanBoardObjectEvolve(builder, thing)
        && !GridService.IsBoardObjectAtMaxStacks(builder, thing)
        && !GridService.IsBoardPositionVine(builder, thing.boardPosition.Value)
        && GridService.TryGetFurthestEntityWithObjectId(
            builder,
            thing.objectId.Value,
            thing.boardPosition.Value,
            out _
        )
        // Two that go together may both be gone.
        && BeaconOrderService.CanSpare(builder, thing.objectId.Value, 2);
}
