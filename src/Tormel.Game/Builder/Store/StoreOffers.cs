using Tormel.Game.Builder.Tickets;
using Tormel.Game.Builder.Workers;

namespace Tormel.Game.Builder.Store;

/// <summary>All offers for coins of the puzzle, in the order in which players come to them.</summary>
static class StoreOffers
{
    public static LevelOffer[] All =>
        [
            new MonthPackOffer(),
            new DoubleWorkerOffer(),
            new TicketOneTimeOffer(),
            new PermanentWorkerOffer(),
        ];
}
