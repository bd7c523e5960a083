/*
 * Holds the data that the worker systems share: each worker's target, owner and state, his pace,
 * the running boost, and flags for what the player has bought.
 */
using Tormel.Game.Builder.Workers;

/// <summary>A worker, where it goes and whose it is.</summary>
[Brisquell, Event(Self)]
public sealed class ActivatedWorkerComponent : IComponent
{
    public Vector2Int TargetPosition;

    /// <summary>
    /// The index finds all workers of one house by its entity id.
    /// </summary>
    [EntityIndex]
    public int OwnerEntityId;
    /// <summary>
    /// WalkWorkersSystem writes this field directly on arrival, which raises no change event.
    /// </summary>
    public WorkerState State;
}

/// <summary>Seconds for which workers are hired, and left.</summary>
[Brisquell, Unique, Event(Any), Event(Any, Removed)]
public sealed class ActivateWorkersBoostComponent : IComponent
{
    public long Total;
    public float Remaining;
}

[Brisquell]
public sealed class WorkerDataComponent : IComponent
{
    /// <summary>
    /// Seconds per unit of distance, so a larger value makes a slower worker.
    /// </summary>
    public float MoveSpeed;
    /// <summary>
    /// Seconds that must pass between two taps.
    /// </summary>
    public float TickSpeed;
}

[Brisquell, Event(Self)]
public sealed class WorkerLevelComponent : IComponent
{
    public int Value;
}

[Brisquell, Event(Any)]
public sealed class WorkerViewComponent : IComponent
{
    public WorkerControllerView Template;
    public List<WorkerControllerView> Value;
    public WorkerType WorkerType;
}

[Brisquell, Unique]
public sealed class FreeWorkerActivationsComponent : IComponent
{
    public int Value;
}

[Brisquell, Unique]
public sealed class ActivatedWorkerOfferIndexComponent : IComponent
{
    public int Value;
}

[Brisquell, Unique, Event(Any)]
public sealed class DoubleWorkerComponent : IComponent;

[Brisquell, Unique, Event(Any)]
public sealed class DoubleWorkerFirstTimeSeenComponent : IComponent;

[Brisquell, Cleanup(DestroyEntity, Order = 6)]
public sealed class RequestDoubleWorkerBoostComponent : IComponent;

/// <summary>
/// Marks the home of the permanent worker, not the worker entity itself.
/// </summary>
[Brisquell, Event(Any)]
public sealed class PermanentWorkerComponent : IComponent;

[Brisquell, Cleanup(DestroyEntity, Order = 25)]
public sealed class RequestPermanentWorkerPurchaseComponent : IComponent;
