using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>
/// Runs when entities changed since its last run, with each of them once. The filter is asked at the run, on the
/// entity as it is by then: a component may be gone again. A system that runs the whole list once more is left out of
/// that pass, and meets in the next one what changed during it.
/// </summary>
public abstract class ReactiveSystem<TEntity> : IReactiveSystem
    where TEntity : Entity
{
    readonly Collector<TEntity> collector;
    readonly List<TEntity> passed = [];
    TEntity[] held = [];
    bool running;

    protected ReactiveSystem(
        Context<TEntity> context,
        params ReadOnlySpan<Trigger<TEntity>> triggers
    )
        : this(context.CreateCollector(triggers)) { }

    protected ReactiveSystem(Collector<TEntity> collector) => this.collector = collector;

    protected abstract bool Filter(TEntity entity);

    protected abstract void Execute(List<TEntity> entities);

    public void Activate() => collector.Activate();

    public void Deactivate() => collector.Deactivate();

    public void Clear() => collector.Clear();

    public void Execute()
    {
        if (collector.Count == 0 || running)
            return;
        running = true;
        var count = collector.Count;
        held = collector.Exchange(held);
        try
        {
            Choose(held.AsSpan(0, count));
            if (passed.Count > 0)
                Execute(passed);
        }
        finally
        {
            passed.Clear();
            Collector.LetGo(new ReadOnlySpan<Entity>(held, 0, count));
            running = false;
        }
    }

    void Choose(ReadOnlySpan<TEntity> collected)
    {
        CollectionsMarshal.SetCount(passed, collected.Length);
        var chosen = CollectionsMarshal.AsSpan(passed);
        collected.CopyTo(chosen);
        var count = 0;
        for (var i = 0; i < collected.Length; i++)
        {
            if (!Filter(collected[i]))
                continue;
            if (count != i)
                chosen[count] = collected[i];
            count++;
        }
        CollectionsMarshal.SetCount(passed, count);
    }

    public override string ToString() => GetType().Name;
}
