namespace Tormel.Entities;

/// <summary>Any number of entities may share a key.</summary>
public class MultiEntityIndex<TEntity, TKey>(
    string name,
    Group<TEntity> group,
    Func<TEntity, IComponent, TKey> getKey
) : KeyedIndex<TEntity, TKey>(name, group, getKey)
    where TEntity : Entity
    where TKey : notnull
{
    static readonly HashSet<TEntity> nobody = [];

    readonly Dictionary<TKey, HashSet<TEntity>> entities = [];

    /// <summary>The index's own set, empty for a key that nobody has. To keep or to change it, copy it.</summary>
    public HashSet<TEntity> GetEntities(TKey key) => entities.GetValueOrDefault(key, nobody);

    private protected override void Put(TKey key, TEntity entity)
    {
        if (!IsKey(key))
            return;
        if (!entities.TryGetValue(key, out var found))
            entities.Add(key, found = []);
        found.Add(entity);
    }

    private protected override void Take(TKey key, TEntity entity)
    {
        if (IsKey(key))
            GetEntities(key).Remove(entity);
    }

    /// <summary>A text that was never set is none. Throwing would leave the change half done.</summary>
    static bool IsKey(TKey key) => typeof(TKey).IsValueType || key is not null;
}
