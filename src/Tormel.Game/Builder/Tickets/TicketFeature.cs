using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Tickets;

/// <summary>Each ticket saves the player a break.</summary>
sealed class TicketFeature : Feature
{
    public TicketFeature(Contexts contexts)
    {
        Add(new TicketRefillSystem(contexts));
        Add(
            new LevelOfferSystem(contexts, TicketOneTimeOfferPopup.Asset, static level =>
                Configs.Brisquell.TicketFeatureEnabled
                && level >= Configs.Brisquell.OneTimeOfferUnlockLevel
                && FreeSkipTicketsPopup.Seen.Value
                && !TicketOneTimeOffer.Seen.Value
            )
        );
        Add(
            new LevelOfferSystem(contexts, FreeSkipTicketsPopup.Asset, static level =>
                Configs.Brisquell.TicketFeatureEnabled
                && level >= Configs.Brisquell.FirstTimeOfferUnlockLevel
                && !FreeSkipTicketsPopup.Seen.Value
            )
        );
    }
}
