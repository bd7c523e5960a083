using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>
/// Runs when entities changed since its last run, with each of them once. The filter is asked at the run, on the
/// entity as it is by then: a component may be gone again. A system that runs the whole list once more is left out of
/// that pass, and meets in the next one what changed during it.
/// </summary>
public abstract class ReactiveSystem<TEntity> : IReactiveSystem, IAwaiting
    where TEntity : Entity
{
    readonly Collector<TEntity> collector;
    readonly Trigger<TEntity>[] triggers = [];
    readonly List<TEntity> passed = [];
    bool running;

    protected ReactiveSystem(
        Context<TEntity> context,
        params ReadOnlySpan<Trigger<TEntity>> triggers
    )
        : this(context.CreateCollector(triggers)) => this.triggers = triggers.ToArray();

    [Obsolete(
        "It would never run: name the changes that it waits for, such as GameMatcher.MovedOut.Added().",
        error: true
    )]
    protected ReactiveSystem(Context<TEntity> context)
        : this(context, []) { }

    protected ReactiveSystem(Collector<TEntity> collector) => this.collector = collector;

    /// <summary>Unless a system says otherwise, one of the changes that it waits for still has to hold.</summary>
    protected virtual bool Filter(TEntity entity)
    {
        foreach (var trigger in triggers)
            if (trigger.StillHolds(entity))
                return true;
        return triggers.Length == 0;
    }

    protected abstract void Execute(List<TEntity> entities);

    Collector IAwaiting.Awaited => collector;

    public void Activate() => collector.Activate();

    public void Deactivate() => collector.Deactivate();

    public void Clear() => collector.Clear();

    public void Execute()
    {
        if (collector.Count == 0 || running)
            return;
        running = true;
        var collected = collector.BeginRun();
        try
        {
            Choose(collected);
            if (passed.Count > 0)
                Execute(passed);
        }
        finally
        {
            collector.EndRun();
            running = false;
        }
    }

    void Choose(ReadOnlySpan<TEntity> collected)
    {
        CollectionsMarshal.SetCount(passed, collected.Length);
        var chosen = CollectionsMarshal.AsSpan(passed);
        var (asked, count) = (0, 0);
        // Often the same entities change again and again: as long as all pass, none has to be written down anew.
        while (count == asked && asked < collected.Length && collected[asked] == chosen[asked])
            if (Filter(collected[asked++]))
                count++;
        foreach (var entity in collected[asked..])
            if (Filter(entity))
                chosen[count++] = entity;
        CollectionsMarshal.SetCount(passed, count);
    }

    public override string ToString() => GetType().Name;
}
