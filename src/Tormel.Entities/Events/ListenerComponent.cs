namespace Tormel.Entities;

/// <summary>Who wants to hear of an event. The list passes from record to record when the component is replaced.</summary>
public abstract class ListenerComponent<TListener> : IComponent
    where TListener : IListener
{
    public List<TListener> value = null!;
}
