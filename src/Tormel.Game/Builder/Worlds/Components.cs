/// <summary>The furthest board that the player has reached.</summary>
[Brisquell]
public sealed class DiscoveredBoardIndexComponent : IComponent
{
    public int Value;
}

/// <summary>The board is complete; the next one is on offer.</summary>
[Brisquell]
public sealed class PrestigeOfferComponent : IComponent;

[Brisquell, Unique]
public sealed class PrestigeUiUpdateBlockerComponent : IComponent;

[Brisquell, Event(Any), Cleanup(DestroyEntity, Order = 24)]
public sealed class RequestPrestigeComponent : IComponent;
