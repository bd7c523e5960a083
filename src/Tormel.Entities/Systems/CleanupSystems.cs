namespace Tormel.Entities;

/// <summary>Cleans up whoever carries a component once a frame is done.</summary>
public abstract class CleanupSystem<TEntity>(Group<TEntity> group) : ICleanupSystem
    where TEntity : Entity
{
    readonly List<TEntity> buffer = [];

    public void Cleanup()
    {
        if (group.Count == 0)
            return;
        foreach (var entity in group.GetEntities(buffer))
            Cleanup(entity);
    }

    protected abstract void Cleanup(TEntity entity);

    public override string ToString() => GetType().Name;
}

/// <summary>Destroys all entities with a component at the end of the frame.</summary>
public abstract class DestroyEntitySystem<TEntity>(
    Context<TEntity> context,
    Matcher<TEntity> matcher
) : CleanupSystem<TEntity>(context.GetGroup(matcher))
    where TEntity : Entity
{
    protected override void Cleanup(TEntity entity) => entity.Destroy();
}

/// <summary>
/// Takes a component off everybody once a frame is done. An entity that carried nothing else is of no use to
/// anybody and goes too, unless someone retains it.
/// </summary>
public abstract class RemoveComponentSystem<TEntity>(
    Context<TEntity> context,
    Matcher<TEntity> matcher
) : CleanupSystem<TEntity>(context.GetGroup(matcher))
    where TEntity : Entity
{
    protected override void Cleanup(TEntity entity)
    {
        entity.RemoveComponent(matcher.Single);
        if (entity is { IsEmpty: true, IsRetained: false })
            entity.Destroy();
    }
}
