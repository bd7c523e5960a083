namespace Tormel.Entities;

/// <summary>
/// Runs once when anything of a kind changed since its last run, whatever and how much it was: for saving a record or
/// counting a total anew. If that fails, it is tried again in the next run.
/// </summary>
public abstract class UnfilteredReactiveSystem<TEntity> : IReactiveSystem, IAwaiting
    where TEntity : Entity
{
    readonly Collector<TEntity> collector;
    bool running;

    protected UnfilteredReactiveSystem(
        Context<TEntity> context,
        params ReadOnlySpan<Trigger<TEntity>> triggers
    )
        : this(context.CreateCollector(triggers)) { }

    [Obsolete(
        "It would never run: name the changes that it waits for, such as GameMatcher.MovedOut.Added().",
        error: true
    )]
    protected UnfilteredReactiveSystem(Context<TEntity> context)
        : this(context, []) { }

    protected UnfilteredReactiveSystem(Collector<TEntity> collector) => this.collector = collector;

    /// <summary>May call <see cref="Deactivate"/> to react no more.</summary>
    protected abstract void Trigger();

    Collector IAwaiting.Awaited => collector;

    public void Activate() => collector.Activate();

    public void Deactivate() => collector.Deactivate();

    public void Clear() => collector.Clear();

    public void Execute()
    {
        if (collector.Count == 0 || running)
            return;
        running = true;
        try
        {
            Trigger();
            // Its own changes are no news to it.
            collector.Clear();
        }
        finally
        {
            running = false;
        }
    }

    public override string ToString() => $"UnfilteredReactiveSystem({GetType().Name})";
}
