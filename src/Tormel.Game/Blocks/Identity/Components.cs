/// <summary>A number by which other entities remember this one.</summary>
public sealed class EntityIndexComponent : IComponent
{
    [PrimaryEntityIndex]
    public int Value;
}

[Unique]
public sealed class EntityUidComponent : IComponent
{
    [PrimaryEntityIndex]
    public Guid Value;
}

/// <summary>The block that this entity belongs to.</summary>
public sealed class ReferenceBlockComponent : IComponent
{
    public GameEntity LinkedBlock;
}

/// <summary>Whose companion this is, by block number.</summary>
public sealed class ReferenceBlockIndexComponent : IComponent
{
    public int Value;
}
