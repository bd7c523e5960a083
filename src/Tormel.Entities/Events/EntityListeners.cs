/*
 * Keeps the listeners of one kind in a component of the entity and changes them by replacing that
 * component, so that groups hear of it as of other changes.
 */
namespace Tormel.Entities;

public abstract partial class Entity
{
    /// <summary>Registers a listener of any kind that the context has.</summary>
    public void AddListener<TListener>(TListener listener)
        where TListener : class, IListener
    {
        var index = context.ListenerComponentOf<TListener>();
        if (index < 0)
            throw new EntityException(
                $"{this} has no listeners of the kind {typeof(TListener)}!",
                "Each kind belongs to one context."
            );
        PutListeners(index, ListenersWith(index, listener));
    }

    /// <summary>Does nothing when it isn't registered any more.</summary>
    public void RemoveListener<TListener>(TListener listener)
        where TListener : class, IListener
    {
        var index = context.ListenerComponentOf<TListener>();
        if (index < 0 || !HasComponent(index))
            return;
        var listeners = ((ListenerComponent<TListener>)GetComponent(index)).value;
        if (!listeners.Remove(listener))
            return;
        // An empty list isn't left behind: without the component, HasListeners is false and event
        // systems pass the entity by.
        if (listeners.Count == 0)
            RemoveComponent(index);
        else
            PutListeners(index, listeners);
    }

    void PutListeners<TListener>(int index, List<TListener> listeners)
        where TListener : IListener
    {
        var change = BeginReplace(index);
        ((ListenerComponent<TListener>)change.Record).value = listeners;
        // The list must be in the record before this, because whoever hears of the change may read
        // it.
        if (change.News != News.None)
            Tell(index, change.News);
    }
}
