/*
 * Ties a collector to its groups: Watch only notes them, Activate connects them, and BeginRun
 * hands over what was collected as a typed span.
 */
namespace Tormel.Entities;

/// <inheritdoc cref="Collector"/>
public sealed class Collector<TEntity> : Collector
    where TEntity : Entity
{
    readonly List<(Group<TEntity> Group, Change Change)> watched = [];
    bool active;

    internal Collector(Context<TEntity> context)
        : base(context) { }

    private protected override Entity[] NewArray(int length) => new TEntity[length];

    internal void Watch(Group<TEntity> group, Change change) => watched.Add((group, change));

    public void Activate()
    {
        // Connect appends without looking for duplicates, so a second pass would enter the
        // collector twice.
        if (active)
            return;
        active = true;
        foreach (var (group, change) in watched)
            group.Connect(this, change);
    }

    /// <summary>Stops collecting and drops what was collected.</summary>
    public void Deactivate()
    {
        active = false;
        foreach (var (group, _) in watched)
            group.Disconnect(this);
        Clear();
    }

    /// <inheritdoc cref="Collector.BeginRun"/>
    internal new ReadOnlySpan<TEntity> BeginRun()
    {
        // Read first, because the base call sets Count to 0. The span lies over an array that is
        // written over after the next BeginRun.
        var count = Count;
        return new((TEntity[])base.BeginRun(), 0, count);
    }
}
