/// <summary>Blocks from this layer down cannot be tapped.</summary>
[Unique]
public sealed class EndlessMaxLayerComponent : IComponent
{
    public int Value;
}

/// <summary>How deep the block lies; 0 is on top.</summary>
[Event(Self), Event(Self, Removed)]
public sealed class EndlessLayerComponent : IComponent
{
    public int Value;
}

/// <summary>Width, height and depth of the pile, in cells.</summary>
[Unique]
public sealed class EndlessLevelSizeComponent : IComponent
{
    public Vector3Int Value;
}

[Unique, Event(Any)]
public sealed class EndlessClearedLayersComponent : IComponent
{
    public int Value;
}
