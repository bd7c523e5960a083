/// <summary>Hits that the vines took at first, and take now.</summary>
[Brisquell, Event(Self)]
public sealed class VineAreaComponent : IComponent
{
    [PrimaryEntityIndex]
    public Vector2Int Value;
    public int InitialHit;
    public int Hit;
}

/// <summary>Cells with vines.</summary>
[Brisquell, Unique, Event(Any)]
public sealed class VineAreaMapComponent : IComponent
{
    public HashSet<Vector2Int> Value;
}

[Brisquell, Event(Any), Cleanup(RemoveComponent, Order = 11)]
public sealed class VineAreaRemovedComponent : IComponent
{
    public Vector2Int Value;
}
