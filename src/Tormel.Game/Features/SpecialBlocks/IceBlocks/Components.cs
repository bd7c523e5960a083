/// <summary>The block in the ice, and the cells around it.</summary>
public sealed class IceBlockComponent : IComponent
{
    public GameEntity LinkedBlock;
    public HashSet<Vector3Int> Neighbours;
}

/// <summary>Moves until the ice breaks.</summary>
[Event(Self)]
public sealed class IceBlockMovesLeftComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class IceBlockTutorialSeenComponent : IComponent;
