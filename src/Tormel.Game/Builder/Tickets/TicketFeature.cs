using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Tickets;

/// <summary>Each ticket saves the player a break.</summary>
sealed class TicketFeature : Feature
{
    public TicketFeature(Contexts contexts)
    {
        Add(new TicketRefillSystem(contexts));
        Add(
            new LevelOfferSystem(
                contexts,
                static level =>
                    Configs.Brisquell.TicketFeatureEnabled
                    && level >= Configs.Brisquell.OneTimeOfferUnlockLevel
                    && FreeSkipTicketsPopup.Seen.Value
                    && !TicketOneTimeOffer.Seen.Value,
                () => contexts.brisquell.Open<TicketOneTimeOfferPopup>()
            )
        );
        Add(
            new LevelOfferSystem(
                contexts,
                static level =>
                    Configs.Brisquell.TicketFeatureEnabled
                    && level >= Configs.Brisquell.FirstTimeOfferUnlockLevel
                    && !FreeSkipTicketsPopup.Seen.Value,
                () => contexts.brisquell.Open<FreeSkipTicketsPopup>()
            )
        );
    }
}
