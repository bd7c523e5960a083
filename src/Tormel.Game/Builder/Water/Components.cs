using Tormel.Game.Builder.Water;

[Brisquell]
public sealed class WaterComponent : IComponent;

/// <summary>A place to build on, over water.</summary>
[Brisquell]
public sealed class PlatformComponent : IComponent
{
    public string Value;
    public PlatformType Type;
}

[Brisquell]
public sealed class PlatformBuildableComponent : IComponent
{
    public string Value;
    public PlatformType Type;
}

[Brisquell, Cleanup(RemoveComponent, Order = 19)]
public sealed class RequestPlatformBuildComponent : IComponent;
