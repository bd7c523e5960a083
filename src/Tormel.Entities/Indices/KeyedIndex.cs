namespace Tormel.Entities;

/// <summary>Follows a group: who enters is put under its key, who leaves is taken from it.</summary>
/// <remarks>
/// The key is asked for with the record that changed. An entity can also leave because it got a component that the
/// group excludes; then the record passed is that one, and the key comes from the entity.
/// </remarks>
public abstract class KeyedIndex<TEntity, TKey> : EntityIndex, IGroupObserver
    where TEntity : Entity
    where TKey : notnull
{
    readonly Group<TEntity> group;
    readonly Func<TEntity, IComponent, TKey> getKey;

    private protected KeyedIndex(
        string name,
        Group<TEntity> group,
        Func<TEntity, IComponent, TKey> getKey
    )
        : base(name)
    {
        this.group = group;
        this.getKey = getKey;
    }

    private protected Group<TEntity> Group => group;

    private protected TKey KeyOf(Entity entity, IComponent record) =>
        getKey((TEntity)entity, record);

    private protected abstract void Put(TKey key, TEntity entity);

    private protected abstract void Take(TKey key, TEntity entity);

    internal override void Connect(ComponentColumn[] columns)
    {
        var component = group.Matcher.Components.First();
        foreach (var entity in group)
            Put(KeyOf(entity, entity.GetComponent(component)), entity);
        group.Connect(this);
    }

    void IGroupObserver.Entered(Entity entity, IComponent record) =>
        Put(KeyOf(entity, record), (TEntity)entity);

    void IGroupObserver.Left(Entity entity, IComponent record) =>
        Take(KeyOf(entity, record), (TEntity)entity);

    void IGroupObserver.Replaced(Entity entity, IComponent previous, IComponent record)
    {
        Take(KeyOf(entity, previous), (TEntity)entity);
        Put(KeyOf(entity, record), (TEntity)entity);
    }
}
