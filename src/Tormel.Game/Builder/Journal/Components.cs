[Brisquell, Unique]
public sealed class DiscoveredObjectsComponent : IComponent
{
    public HashSet<string> Value;
}

[Brisquell]
public sealed class NewDiscoveryComponent : IComponent
{
    public string ObjectId;
}
