namespace Tormel.Entities;

/// <summary>What every context is, whatever its entities: names, columns of components, a number of entities.</summary>
public abstract class Context
{
    readonly bool[] flags;
    Dictionary<Type, int>? listenerComponents;

    internal ComponentColumn[] Columns { get; }

    public string Name { get; }
    public string[] ComponentNames { get; }
    public Type[] ComponentTypes { get; }

    /// <summary>How many entities are alive.</summary>
    public int Count { get; private protected set; }

    private protected Context(string name, string[] componentNames, Type[] componentTypes)
    {
        Name = name;
        ComponentNames = componentNames;
        ComponentTypes = componentTypes;
        Columns = Array.ConvertAll(componentTypes, type => new ComponentColumn(type));
        flags = Array.ConvertAll(componentTypes, type => type.GetFields().Length == 0);
    }

    internal bool IsFlag(int component) => flags[component];

    /// <summary>The component that keeps listeners of this kind; -1 when the kind belongs to another context.</summary>
    public int ListenerComponentOf<TListener>()
        where TListener : IListener =>
        (listenerComponents ??= FindListenerComponents()).GetValueOrDefault(typeof(TListener), -1);

    Dictionary<Type, int> FindListenerComponents() =>
        ComponentTypes
            .Select((type, index) => (Base: type.BaseType!, Index: index))
            .Where(component => component.Base.IsGenericType)
            .ToDictionary(
                component => component.Base.GetGenericArguments()[0],
                component => component.Index
            );

    /// <summary>A new entity, for code that works with any context.</summary>
    public Entity CreateAnyEntity() => Create();

    private protected abstract Entity Create();

    internal void Forget() => Count--;

    internal abstract void TakeBack(Entity entity);

    /// <summary>Destroys all entities and counts from 0 again.</summary>
    public abstract void Reset();

    public override string ToString() => Name;
}
