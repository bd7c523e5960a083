/*
 * Keeps each entity object at a fixed place in an array and reuses it there after its end, so that
 * columns, known components and owners can be found by that place. CreateEntity takes a free place
 * or makes another entity, which may grow all these arrays together. Groups are made at the first
 * request, filled from the living entities and then added to the columns of their components,
 * which tell them of later changes. Unique components and collectors build on these groups.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>Creates entities of one kind and finds them again: by what they carry, or by a key.</summary>
public abstract class Context<TEntity> : Context
    where TEntity : Entity
{
    readonly Func<TEntity> newEntity;
    readonly Dictionary<Matcher, Group<TEntity>> groups = [];
    /// <summary>
    /// By component number; null until SingleWith first asks, which then needs no matcher or lookup
    /// again.
    /// </summary>
    readonly Group<TEntity>?[] single;
    readonly Dictionary<string, EntityIndex> indices = [];
    TEntity[] entities = [];
    /// <summary>
    /// Entities made so far, living or not; slots from here on are null.
    /// </summary>
    int places;
    int nextCreationIndex;

    /// <summary>A new entity, still empty.</summary>
    public event Action<Context<TEntity>, TEntity>? EntityCreated;

    protected Context(
        string name,
        string[] componentNames,
        Type[] componentTypes,
        Func<TEntity> newEntity
    )
        : base(name, componentNames, componentTypes)
    {
        this.newEntity = newEntity;
        single = new Group<TEntity>?[componentTypes.Length];
    }

    public TEntity CreateEntity()
    {
        var entity = Free.Any ? entities[Free.Take()] : MakeEntity();
        // The creation index is new at every use, even where the place and the object are old.
        entity.Enable(nextCreationIndex++);
        EntityCreated?.Invoke(this, entity);
        return entity;
    }

    public override int Count => entities.Take(places).Count(entity => entity.isEnabled);

    private protected override Entity Create() => CreateEntity();

    TEntity MakeEntity()
    {
        var entity = newEntity();
        if (places == entities.Length)
            MakeRoom(Math.Max(16, places * 2));
        entity.Settle(this, places);
        entities[places++] = entity;
        return entity;
    }

    void MakeRoom(int length)
    {
        // Columns read by place without a bounds check, so everything indexed by place has to grow
        // in step.
        Array.Resize(ref entities, length);
        Array.Resize(ref Known, length);
        Array.Resize(ref Owners, length);
        var zeros = new int[length];
        // By reference, since a copied struct would lose its new array. Unused columns share the
        // zeros, used ones resize their own.
        foreach (ref var column in Columns.AsSpan())
            column.Grow(zeros);
    }

    /// <summary>All living entities, the oldest first.</summary>
    public TEntity[] GetEntities()
    {
        var living = entities.Take(places).Where(entity => entity.isEnabled).ToList();
        // Places are reused, so their order isn't age: if 0, 1 and 2 were created and place 0 is
        // then used again with index 3, the result is places 1, 2, 0.
        living.Sort((a, b) => a.creationIndex.CompareTo(b.creationIndex));
        return [.. living];
    }

    /// <summary>The entities that match, kept up to date from now on. Equal matchers share a group.</summary>
    public Group<TEntity> GetGroup(Matcher<TEntity> matcher)
    {
        // The reference points into the dictionary, so MakeGroup must not add to groups. If it
        // throws, the entry stays null and the next call tries again.
        ref var group = ref CollectionsMarshal.GetValueRefOrAddDefault(groups, matcher, out _);
        return group ??= MakeGroup(matcher);
    }

    Group<TEntity> MakeGroup(Matcher<TEntity> matcher)
    {
        var group = new Group<TEntity>(matcher, Columns);
        // Entities that exist already won't be reported by the columns, so the group has to be
        // offered them here.
        foreach (var entity in GetEntities())
            group.Begin(entity);
        foreach (var component in matcher.Components)
            Columns[component].Add(group);
        return group;
    }

    /// <summary>The one entity with a unique component, or null.</summary>
    protected TEntity? SingleWith(int component) =>
        (
            single[component] ??= GetGroup(Matcher<TEntity>.AllOf(ComponentNames, component))
        ).GetSingleEntity();

    protected void SetUniqueFlag(int component, bool value)
    {
        var entity = SingleWith(component);
        // Compares value with whether an entity was found. Past this line, false means there is
        // one, and it goes with all it carries.
        if (value == entity is not null)
            return;
        if (value)
            CreateEntity().SetFlag(component, true);
        else
            entity!.Destroy();
    }

    /// <summary>Refuses a second entity with a unique component.</summary>
    protected void CheckUnique(int component)
    {
        if (SingleWith(component) is null)
            return;
        var name = ComponentNames[component];
        throw new EntityException(
            $"Could not set {name}!\n{this} already has an entity with {ComponentTypes[component].FullName}!",
            $"You should check if the context already has a {char.ToLowerInvariant(name[0])}{name[1..]}Entity "
                + $"before setting it or use context.Replace{name}()."
        );
    }

    /// <summary>Nobody carries a unique component that was asked for.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    protected EntityException Absent(int component) =>
        new(
            $"{this} has no entity with {ComponentTypes[component].FullName}!",
            $"Ask context.has{ComponentNames[component]} first."
        );

    public void AddEntityIndex(EntityIndex index)
    {
        // Checked before connecting, so a refused index never gets to the columns.
        if (!indices.TryAdd(index.Name, index))
            throw new EntityException(
                $"{this} already has an index '{index.Name}'!",
                "Names of indices are unique."
            );
        index.Connect(Columns);
    }

    public EntityIndex GetEntityIndex(string name) =>
        indices.TryGetValue(name, out var index)
            ? index
            : throw new EntityException(
                $"{this} has no index '{name}'!",
                "Add it when the world is made."
            );

    public IReadOnlyCollection<EntityIndex> Indices => indices.Values;

    public Collector<TEntity> CreateCollector(params ReadOnlySpan<Trigger<TEntity>> triggers)
    {
        var collector = new Collector<TEntity>(this);
        foreach (var trigger in triggers)
            collector.Watch(GetGroup(trigger.Matcher), trigger.Change);
        collector.Activate();
        return collector;
    }

    public override void Reset()
    {
        // Walks a copy, so destroying can't disturb it. Groups, indices and entity objects stay
        // for further use.
        foreach (var entity in GetEntities())
            entity.Destroy();
        nextCreationIndex = 0;
    }
}
