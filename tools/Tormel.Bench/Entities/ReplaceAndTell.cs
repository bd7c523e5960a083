/*
 * Replaces one component on 10,000 entities and lets a listening system add up the new values,
 * beside an array version that keeps its own list of what changed. In that version a flag and a
 * list belong together: an id is in the list exactly while its flag is set, and the walk undoes
 * both.
 */
namespace Tormel.Bench.Entities;

/// <summary>Everything changes at once, and a system goes through what changed.</summary>
sealed class ReplaceAndTell : ISection
{
    const int Count = 10_000;

    readonly GameEntity[] entities = new GameEntity[Count];
    readonly HeardWorld world = new();

    readonly int[] models = new int[Count];
    readonly bool[] isChanged = new bool[Count];
    readonly int[] changed = new int[Count];
    int changedCount;
    long sum;

    public string Name => "Replace and tell";

    public string Floor =>
        "a write to an array and, the first time, to a list of ids; then a walk over that list";

    public string Rest =>
        "the record before stays readable until the next change, and whoever asked is told of entities, not of ids";

    public ReplaceAndTell()
    {
        for (var i = 0; i < Count; i++)
        {
            entities[i] = world.Game.CreateEntity();
            entities[i].AddModelIndex(i);
        }
    }

    public void Run(Report report) =>
        report.Time(
            "a component on 10,000 entities, then who changed",
            WithEntities,
            WithArrays,
            published: 4.8
        );

    void WithEntities()
    {
        for (var i = 0; i < entities.Length; i++)
            entities[i].ReplaceModelIndex(i);
        world.Tell();
    }

    void WithArrays()
    {
        for (var id = 0; id < models.Length; id++)
        {
            models[id] = id;
            // The value is already written, so an id that changes twice stands in the list once
            // and is read with its last value.
            if (isChanged[id])
                continue;
            isChanged[id] = true;
            changed[changedCount++] = id;
        }
        foreach (var id in changed.AsSpan(0, changedCount))
        {
            isChanged[id] = false;
            sum += models[id];
        }
        // Together with the flags cleared in the walk, this lets the next run list all ids again
        // from the first place.
        changedCount = 0;
    }
}
