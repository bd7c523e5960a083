namespace Tormel.Entities;

/// <summary>Finds entities of a group by a key that is worked out from a component.</summary>
public abstract class EntityIndex
{
    public string Name { get; }

    private protected EntityIndex(string name) => Name = name;

    /// <summary>Begins to follow the group.</summary>
    internal abstract void Connect(ComponentColumn[] columns);
}
