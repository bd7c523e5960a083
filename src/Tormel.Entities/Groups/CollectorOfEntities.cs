namespace Tormel.Entities;

/// <inheritdoc cref="Collector"/>
public sealed class Collector<TEntity> : Collector
    where TEntity : Entity
{
    readonly List<(Group<TEntity> Group, Change Change)> watched = [];
    bool active;

    internal Collector() { }

    private protected override Entity[] NewArray(int length) => new TEntity[length];

    internal void Watch(Group<TEntity> group, Change change) => watched.Add((group, change));

    public void Activate()
    {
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

    /// <summary>Hands over the collected entities, still held, and goes on with the other array.</summary>
    internal TEntity[] Exchange(TEntity[] other)
    {
        Forget();
        var collected = (TEntity[])Entities;
        Entities = other.Length == 0 ? NewArray(4) : other;
        return collected;
    }
}
