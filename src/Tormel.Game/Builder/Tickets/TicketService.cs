using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Tickets;

/// <summary>A ticket takes the place of a short break.</summary>
static class TicketService
{
    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    /// <summary>The player has one, and may use it.</summary>
    public static bool HasAny =>
        Configs.Brisquell.TicketFeatureEnabled
        && Builder.CanAfford(BrisquellCurrencyType.Ticket, 1);

    /// <summary>Takes one and says so; false when there is none.</summary>
    /// <param name="source">What for, in the event log.</param>
    public static bool TryUse(string source, string details)
    {
        if (!Builder.SpendCurrency(BrisquellCurrencyType.Ticket, source, details, 1))
            return false;
        FloatingTextExtension.ShowFloatingText(
            Contexts.sharedInstance,
            Localization.KeyBuilderTicketUsed,
            vibrate: true
        );
        return true;
    }
}
