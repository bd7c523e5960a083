using Tormel.Game.Builder.Orders;

/// <summary>What a wonder still needs.</summary>
[Brisquell, Event(Any)]
public sealed class BeaconOrderComponent : IComponent
{
    [PrimaryEntityIndex]
    public string SaveKey;
    public OrderStatus Status;
    public List<string> CompletedIds;
}

[Brisquell, Cleanup(RemoveComponent, Order = 21)]
public sealed class RequestBaeconOrderComponent : IComponent;
