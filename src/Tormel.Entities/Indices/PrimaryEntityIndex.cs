namespace Tormel.Entities;

/// <summary>A key belongs to one entity. A change that would give it to a second one is refused before it is made.</summary>
public class PrimaryEntityIndex<TEntity, TKey>(
    string name,
    Group<TEntity> group,
    Func<TEntity, IComponent, TKey> getKey
) : KeyedIndex<TEntity, TKey>(name, group, getKey), IKeyGuard
    where TEntity : Entity
    where TKey : notnull
{
    readonly Dictionary<TKey, TEntity> entities = [];

    public TEntity? GetEntity(TKey key) => entities.GetValueOrDefault(key);

    private protected override void Put(TKey key, TEntity entity) => entities.Add(key, entity);

    private protected override void Take(TKey key, TEntity entity) => entities.Remove(key);

    internal override void Connect(ComponentColumn[] columns)
    {
        base.Connect(columns);
        foreach (var component in Group.Matcher.Components)
            columns[component].Add(this);
    }

    void IKeyGuard.Check(Entity entity, int component, IComponent record, bool present)
    {
        if (!Group.Matcher.WouldMatch(entity, component, present))
            return;
        var key = KeyOf(entity, record);
        if (key is null)
            throw new EntityException(
                $"Cannot change {entity}: it would have no key in the index '{Name}'!",
                "Set the field that it is found by."
            );
        if (entities.TryGetValue(key, out var other) && other != entity)
            throw new EntityException(
                $"Cannot change {entity}: '{key}' belongs to {other} in the index '{Name}'!",
                "A primary key belongs to one entity: change or destroy that one first."
            );
    }
}
