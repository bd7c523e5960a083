/*
 * Marks every tenth of 10,000 entities, sums up the marked ones through their group, and releases
 * them; the arrays do the same with flags and a list of ids. Both versions end with nothing
 * marked, which the next run depends on.
 */
using Tormel.Entities;

namespace Tormel.Bench.Entities;

/// <summary>Some of many are marked, looked at and released.</summary>
sealed class FlagAndWalk : ISection
{
    const int Count = 10_000;
    const int Every = 10;

    readonly GameEntity[] entities = new GameEntity[Count];
    readonly Group<GameEntity> locked;
    readonly List<GameEntity> buffer = [];
    long entitySum;

    readonly int[] models = new int[Count];
    readonly bool[] isLocked = new bool[Count];
    readonly int[] lockedIds = new int[Count];
    int lockedCount;
    long arraySum;

    public string Name => "Flag and walk";

    public string Floor =>
        "a flag in an array and its id in a list; a walk over the list; the flags are cleared";

    public string Rest =>
        "the group stays in the order in which its members came, whoever leaves from its middle";

    public FlagAndWalk()
    {
        var game = new HeardWorld().Game;
        // Only the context is kept, since nobody here calls Tell.
        locked = game.GetGroup(GameMatcher.LockedBlock);
        for (var i = 0; i < Count; i++)
        {
            entities[i] = game.CreateEntity();
            entities[i].AddModelIndex(i);
        }
    }

    public void Run(Report report) =>
        report.Time(
            "a flag on 1,000 of 10,000 entities, on and off",
            WithEntities,
            WithArrays,
            published: 11
        );

    void WithEntities()
    {
        for (var i = 0; i < entities.Length; i += Every)
            entities[i].isLockedBlock = true;
        foreach (var entity in locked.GetEntities(buffer))
            entitySum += entity.modelIndex.Value;
        // Walks the buffer and not the group, because each release takes a member out of the
        // group.
        foreach (var entity in buffer)
            entity.isLockedBlock = false;
    }

    void WithArrays()
    {
        for (var id = 0; id < isLocked.Length; id += Every)
        {
            // Keeps an id from being listed twice. Here each comes once and the flags are cleared
            // after each run, so this is only the price of asking.
            if (isLocked[id])
                continue;
            isLocked[id] = true;
            lockedIds[lockedCount++] = id;
        }
        foreach (var id in lockedIds.AsSpan(0, lockedCount))
            arraySum += models[id];
        foreach (var id in lockedIds.AsSpan(0, lockedCount))
            isLocked[id] = false;
        // Without this the list would grow by 1,000 ids a run and overflow in the eleventh.
        lockedCount = 0;
    }
}
