/*
 * Passes each piece of news to the listeners of every member of a group built from
 * listenerMatcher.
 */
namespace Tormel.Entities;

/// <summary>Tells all listeners of the context, whichever entity they are registered on.</summary>
public abstract class AnyEventSystem<TEntity, TListener>(
    Context<TEntity> context,
    Trigger<TEntity> trigger,
    Matcher<TEntity> listenerMatcher
) : EventSystem<TEntity, TListener>(context, trigger, listenerMatcher)
    where TEntity : Entity
    where TListener : IListener
{
    readonly Group<TEntity> holders = context.GetGroup(listenerMatcher);
    readonly List<TEntity> buffer = [];

    protected override void Execute(List<TEntity> entities)
    {
        // The buffer is filled anew for each entity, so listeners may come and go while they are
        // told: a holder that joins during one entity's news is met at the next.
        foreach (var entity in entities)
            if (TryGetNews(entity, out var record))
                foreach (var holder in holders.GetEntities(buffer))
                    TellListenersOf(holder, entity, record);
    }
}
