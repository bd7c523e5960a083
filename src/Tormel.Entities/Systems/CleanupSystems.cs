namespace Tormel.Entities;

/// <summary>Destroys all entities with a component at the end of the frame.</summary>
public abstract class DestroyEntitySystem<TEntity>(
    Context<TEntity> context,
    Matcher<TEntity> matcher
) : ICleanupSystem
    where TEntity : Entity
{
    readonly Group<TEntity> group = context.GetGroup(matcher);
    readonly List<TEntity> buffer = [];

    public void Cleanup()
    {
        foreach (var entity in group.GetEntities(buffer))
            entity.Destroy();
    }

    public override string ToString() => GetType().Name;
}

/// <summary>
/// Takes a component off everybody once a frame is done. An entity that carried nothing else is of no use to
/// anybody and goes too, unless someone retains it.
/// </summary>
public abstract class RemoveComponentSystem<TEntity>(
    Context<TEntity> context,
    Matcher<TEntity> matcher
) : ICleanupSystem
    where TEntity : Entity
{
    readonly Group<TEntity> group = context.GetGroup(matcher);
    readonly List<TEntity> buffer = [];

    public void Cleanup()
    {
        foreach (var entity in group.GetEntities(buffer))
        {
            entity.RemoveComponent(group.Matcher.Single);
            if (entity is { IsEmpty: true, IsRetained: false })
                entity.Destroy();
        }
    }

    public override string ToString() => GetType().Name;
}
