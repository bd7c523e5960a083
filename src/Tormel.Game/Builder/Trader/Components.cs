using Tormel.Game.Builder.Trader;

/// <summary>What the trader wants and gives.</summary>
[Brisquell, Event(Self)]
public sealed class TraderRequestComponent : IComponent
{
    public SavedTraderData Value;
}

[Brisquell, Cleanup(RemoveComponent, Order = 16)]
public sealed class RequestTraderExchangeComponent : IComponent
{
    public int Value;
}

[Brisquell, Event(Any), Cleanup(DestroyEntity, Order = 30)]
public sealed class RequestTraderProgressUpdateComponent : IComponent;
