namespace Tormel.Entities;

/// <summary>What every context is, whatever its entities: names, columns of components, a number of entities.</summary>
public abstract class Context
{
    Dictionary<Type, int>? listenerComponents;

    internal ComponentColumn[] Columns { get; }

    /// <summary>By entity place the components whose column has a number for it.</summary>
    internal ComponentList[] Known = [];

    /// <summary>By entity place who retains it.</summary>
    internal List<object>?[] Owners = [];

    public string Name { get; }
    public string[] ComponentNames { get; }
    public Type[] ComponentTypes { get; }

    /// <summary>How many entities are alive. Counts them.</summary>
    public abstract int Count { get; }

    private protected FreePlaces Free = new();

    /// <summary>Places that are free as soon as no system runs that could still hold their entities.</summary>
    FreePlaces soonFree = new();
    int runs;

    private protected Context(string name, string[] componentNames, Type[] componentTypes)
    {
        Name = name;
        ComponentNames = componentNames;
        ComponentTypes = componentTypes;
        Columns = Array.ConvertAll(componentTypes, type => new ComponentColumn(type));
    }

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

    internal void TakeBack(int place)
    {
        if (runs == 0)
            Free.GiveBack(place);
        else
            soonFree.GiveBack(place);
    }

    internal void BeginRun() => runs++;

    internal void EndRun()
    {
        if (--runs == 0)
            while (soonFree.Any)
                Free.GiveBack(soonFree.Take());
    }

    /// <summary>Destroys all entities and counts from 0 again.</summary>
    public abstract void Reset();

    public override string ToString() => Name;
}
