/*
 * Gives a timer and a worker level to objects that appear on a loaded board and are listed in the
 * idle map. Buildings that already have a timer are left alone. On event boards they get only the
 * worker level, so CollectIdleSystem, which looks for timers, doesn't pay them.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Idle;

/// <summary>A new building begins to earn.</summary>
sealed class AssignIdlePropertyOnEvolutionSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.ObjectId.Added())
{
    readonly BrisquellContext builder = contexts.brisquell;

    protected override bool Filter(BrisquellEntity entity) =>
        entity is { hasObjectId: true, hasIdleTimer: false, isDestroyed: false }
        && builder.idleMap.Value.ContainsKey(entity.objectId.Value);

    protected override void Execute(List<BrisquellEntity> entities)
    {
        if (!builder.hasLoadedBoard)
            return;
        foreach (var entity in entities)
        {
            if (!builder.loadedBoard.IsEvent)
                Begin(entity);
            // A worker level that was set earlier is kept; GetReward needs one, and 0 means no
            // bonus.
            if (!entity.hasWorkerLevel)
                entity.AddWorkerLevel(0);
        }
    }

    void Begin(BrisquellEntity entity)
    {
        var level = 0;
        // A level waiting on the entity is moved into the timer and removed, so it counts only
        // once.
        if (entity.hasIdleUpgradeLevel)
        {
            level = entity.idleUpgradeLevel.Value;
            entity.RemoveIdleUpgradeLevel();
        }
        var first = builder.idleMap.Value[entity.objectId.Value].GetLevel(0);
        var now = contexts.TotalSeconds;
        entity.AddIdleTimer(now, now + first.GetInterval(contexts), level);
    }
}
