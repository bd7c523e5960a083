namespace Tormel.Entities;

/// <summary>
/// Tells listeners once a frame which entities have got or lost a component. A listener that throws ends the frame, and
/// what was not yet told is lost, unless <see cref="FailedSystem.Taker"/> lets the others hear of it.
/// </summary>
public abstract class EventSystem<TEntity, TListener> : ReactiveSystem<TEntity>
    where TEntity : Entity
    where TListener : IListener
{
    readonly int component;
    readonly bool added;
    readonly int listenerComponent;
    readonly List<TListener> listeners = [];

    /// <summary>What it tells of.</summary>
    public Trigger<TEntity> Trigger { get; }

    private protected EventSystem(
        Context<TEntity> context,
        Trigger<TEntity> trigger,
        Matcher<TEntity> listenerMatcher
    )
        : base(context, trigger)
    {
        Trigger = trigger;
        component = trigger.Matcher.Single;
        added = trigger.Change == Change.Added;
        listenerComponent = listenerMatcher.Single;
    }

    /// <param name="component">The record of an added event of a component with data.</param>
    protected abstract void Tell(TListener listener, TEntity entity, IComponent component);

    protected override bool Filter(TEntity entity) => entity.HasComponent(component) == added;

    private protected bool HasListeners(TEntity entity) => entity.HasComponent(listenerComponent);

    /// <summary>False when a listener has taken away meanwhile what there was to tell.</summary>
    private protected bool TryGetNews(TEntity entity, out IComponent record)
    {
        record = null!;
        if (!added)
            return true;
        if (!entity.HasComponent(component))
            return false;
        record = entity.GetComponent(component);
        return true;
    }

    /// <summary>Tells those who are registered now, whatever they do to the list.</summary>
    private protected void TellListenersOf(TEntity holder, TEntity entity, IComponent record)
    {
        if (!HasListeners(holder))
            return;
        listeners.Clear();
        listeners.AddRange(
            ((ListenerComponent<TListener>)holder.GetComponent(listenerComponent)).value
        );
        foreach (var listener in listeners)
            try
            {
                Tell(listener, entity, record);
            }
            catch (Exception error) when (FailedSystem.IsTaken(error, this)) { }
    }
}
