/*
 * Sets up the idle map at the start and, whenever a board is loaded, restores timers and worker
 * levels from that board's save. Records are matched to buildings by cell, so the things must
 * stand in their places before LoadedBoard is set. Event boards get back only the worker levels.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Saving;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Idle;

/// <summary>Gives the buildings of a board the levels back that they had, and lets them earn.</summary>
sealed class LoadIdleUserDataSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    ),
        IInitializeSystem
{
    readonly Group<BrisquellEntity> things = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.ObjectId, BrisquellMatcher.BoardPosition)
            .NoneOf(BrisquellMatcher.Destroyed)
    );

    public void Initialize()
    {
        var test = Configs.BrisquellBalancingTest;
        // If the chosen test version says that houses make no gold, the map stays empty, and no
        // building is given a timer. Object ids must be unique, or ToDictionary throws.
        contexts.brisquell.ReplaceIdleMap(
            test.HousesProduceGold.GetAtIndexClamped(test.Version)
                ? Configs.BrisquellBoardObject.IdleObjects.ToDictionary(static building =>
                    building.ObjectId
                )
                : []
        );
    }

    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (!builder.hasLoadedBoard)
            return;
        var board = builder.loadedBoard;
        var saved = GetSaveMap(board.Value.IdleSaveKey);
        foreach (var thing in things)
        {
            if (!builder.idleMap.Value.TryGetValue(thing.objectId.Value, out var building))
                continue;
            // A building without a record starts now, at level 0 and without worker levels.
            var record = saved.GetValueOrDefault(
                thing.boardPosition.Value,
                new(default, contexts.TotalSeconds, 0, 0)
            );
            // After a clock was set back nobody waits until it has caught up.
            var last = Math.Min(record.LastCollected, contexts.TotalSeconds);
            // Last paid at 1000 with an interval of 30 and loaded at 5000, a building is due at
            // 1030 and so pays at the next check, but only once.
            if (!board.IsEvent)
                thing.ReplaceIdleTimer(
                    last,
                    last + building.GetLevel(record.Level).GetInterval(contexts),
                    record.Level
                );
            thing.ReplaceWorkerLevel(record.WorkerLevel);
        }
    }

    /// <summary>What was saved, by cell.</summary>
    static Dictionary<Vector2Int, IdleObjectSaveData> GetSaveMap(string key)
    {
        // Of two records for the same cell the later one wins.
        Dictionary<Vector2Int, IdleObjectSaveData> map = [];
        // If nothing can be read, the map stays empty and all buildings start afresh.
        if (SafeJson.Read<IdleSaveData>(key, out var saved))
            foreach (var building in saved.IdleObjects)
                map[building.Position] = building;
        return map;
    }
}
