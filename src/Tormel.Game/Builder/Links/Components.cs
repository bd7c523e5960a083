using Tormel.Game.Builder.Links;

/// <summary>A number by which other entities and saves remember this one.</summary>
[Brisquell]
public sealed class EntityIdComponent : IComponent
{
    [PrimaryEntityIndex]
    public int Value;
}

/// <summary>The entity that shows this one.</summary>
[Brisquell]
public sealed class LinkedGameEntityComponent : IComponent
{
    public GameEntity Value;
}

/// <summary>The builder's entity that this one shows.</summary>
public sealed class LinkedBrisquellEntityComponent : IComponent
{
    public BrisquellEntity Value;
}

/// <summary>The name of the picture below the entity's view.</summary>
[Brisquell]
public sealed class VisualAssetComponent : IComponent
{
    public string Value;
}

/// <summary>The picture below the entity's view.</summary>
[Brisquell]
public sealed class VisualAssetReferenceComponent : IComponent
{
    public AssetReference Value;
}

namespace Brisquell
{
    /// <summary>Views waiting to be used again.</summary>
    [Brisquell]
    public sealed class ObjectPoolComponent : IComponent
    {
        [PrimaryEntityIndex]
        public string Id;
        public ObjectPool<Tormel.Game.Builder.Links.IView> Value;
    }

    /// <summary>A place on the board's ground.</summary>
    [Brisquell, Event(Self)]
    public sealed class Position3Component : IComponent
    {
        public Vector3 Value;
    }
}
