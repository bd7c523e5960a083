/*
 * Compares the life of 10,000 entities, from creation through three components to destruction,
 * with the same life led in arrays. Both versions leave their world empty at the end of a run, so
 * that the next run finds what the last one found.
 */
using Tormel.Engine.Maths;

namespace Tormel.Bench.Entities;

/// <summary>A level comes and goes.</summary>
sealed class CreateAndDestroy : ISection
{
    const int Count = 10_000;

    readonly HeardWorld world = new();
    readonly GameEntity[] entities = new GameEntity[Count];

    readonly Color[] colors = new Color[Count];
    readonly int[] models = new int[Count];
    readonly Vector3Int[] directions = new Vector3Int[Count];
    readonly byte[] carried = new byte[Count];
    /// <summary>
    /// Ids are taken from the end and given back in the order in which they were taken. The first
    /// run therefore starts with 9999 and the second with 0.
    /// </summary>
    readonly int[] free = Enumerable.Range(0, Count).ToArray();
    readonly int[] alive = new int[Count];
    int freeCount = Count;

    public string Name => "Create and destroy";

    public string Floor =>
        "an id from a list of free ones, a write to each of three arrays and a byte that says what is carried; "
        + "at the end the byte is cleared and the id given back";

    public string Rest =>
        "two groups and a listener that hear of each; components that are objects of their own, and checks that nobody adds one twice or to an entity that is gone";

    public void Run(Report report) =>
        report.Time(
            "10,000 entities with three components",
            WithEntities,
            WithArrays,
            published: 7.4
        );

    void WithEntities()
    {
        for (var i = 0; i < entities.Length; i++)
        {
            var entity = world.Game.CreateEntity();
            entity.AddColor(new Color(1, 1, 1, 1));
            entity.AddModelIndex(i);
            entity.AddMoveDirection(new Vector3Int(i, 0, 0));
            entities[i] = entity;
        }
        // A loop of its own, so that all entities are alive at the same time before the first
        // goes.
        foreach (var entity in entities)
            entity.Destroy();
        // The entities are gone by now, but the listener still has to work off what it collected,
        // or it would carry that into the next run.
        world.Tell();
    }

    void WithArrays()
    {
        for (var i = 0; i < alive.Length; i++)
        {
            var id = free[--freeCount];
            colors[id] = new Color(1, 1, 1, 1);
            models[id] = i;
            directions[id] = new Vector3Int(i, 0, 0);
            // One bit for each of the three arrays written above.
            carried[id] = 0b111;
            alive[i] = id;
        }
        foreach (var id in alive)
        {
            carried[id] = 0;
            free[freeCount++] = id;
        }
    }
}
