namespace Tormel.Game.Builder.Tickets;

/// <summary>Each ticket saves the player a break.</summary>
sealed class TicketFeature : Feature
{
    public TicketFeature(Contexts contexts) => Add(new TicketRefillSystem(contexts));
}
