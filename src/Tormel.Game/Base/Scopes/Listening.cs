/*
 * Adds a listener to an entity when constructed and retains the entity until Dispose, which also
 * takes this out of its scope.
 */
namespace Tormel.Game.Base.Scopes;

/// <summary>A listener on an entity, taken off at the end.</summary>
sealed class Listening<TListener> : IDisposable
    where TListener : class, IListener
{
    readonly Scope scope;
    readonly Entity entity;
    readonly TListener listener;
    readonly bool ownsEntity;
    bool hasEnded;

    public Listening(Scope scope, Entity entity, TListener listener, bool ownsEntity)
    {
        this.scope = scope;
        this.entity = entity;
        this.listener = listener;
        this.ownsEntity = ownsEntity;
        entity.Retain(this);
        entity.AddListener(listener);
    }

    public void Dispose()
    {
        if (hasEnded)
            return;
        // Set before the scope is told, so that a repeated Dispose does nothing.
        hasEnded = true;
        scope.Release(this);
        if (ownsEntity)
        {
            entity.DestroyListenerEntity(this);
            return;
        }
        // An entity that has ended before gets only its retain back.
        if (entity.isEnabled)
            entity.RemoveListener(listener);
        entity.Release(this);
    }
}
