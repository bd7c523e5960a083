/// <summary>Views keep their listeners on an entity of their own.</summary>
public static class ListenerContextExtension
{
    public static TEntity CreateListenerEntity<TEntity>(this Context<TEntity> context, object owner)
        where TEntity : Entity
    {
        var entity = context.CreateEntity();
        entity.Retain(owner);
        return entity;
    }

    /// <summary>Also right when something else has destroyed the entity meanwhile.</summary>
    public static void DestroyListenerEntity(this Entity entity, object owner)
    {
        entity.Release(owner);
        if (entity.isEnabled)
            entity.Destroy();
    }
}
