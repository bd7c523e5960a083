/*
 * Leaves out entities without listeners of their own, and tells the others with the entity as both
 * holder and subject.
 */
namespace Tormel.Entities;

/// <summary>Tells the listeners that are registered on the changed entity itself.</summary>
public abstract class SelfEventSystem<TEntity, TListener>(
    Context<TEntity> context,
    Trigger<TEntity> trigger,
    Matcher<TEntity> listenerMatcher
) : EventSystem<TEntity, TListener>(context, trigger, listenerMatcher)
    where TEntity : Entity
    where TListener : IListener
{
    protected override bool Filter(TEntity entity) => base.Filter(entity) && HasListeners(entity);

    protected override void Execute(List<TEntity> entities)
    {
        // For an added event TryGetNews looks again, since a listener told earlier in this loop
        // may have taken the component off.
        foreach (var entity in entities)
            if (TryGetNews(entity, out var record))
                TellListenersOf(entity, entity, record);
    }
}
