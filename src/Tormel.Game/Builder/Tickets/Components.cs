[Brisquell, Cleanup(DestroyEntity, Order = 5)]
public sealed class RequestTicketRefillComponent : IComponent
{
    public int Amount;
    public int Price;
}

[Brisquell]
public sealed class TicketConfirmationPopupCallbackComponent : IComponent
{
    public Action<Result> Value;

    public enum Result
    {
        Dismissed,
        TicketSelected,

        /// <summary>The player watches a break card instead.</summary>
        RvSelected,
    }
}

[Brisquell, Unique, Event(Any)]
public sealed class TicketOneTimeOfferSeenComponent : IComponent;

[Brisquell, Unique]
public sealed class TicketPopupFirstTimeSeenComponent : IComponent;
