using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Level;

public static class PlayerLevelService
{
    /// <summary>On a world's board, until the last level and while its wonder asks for nothing.</summary>
    public static bool CanGainXp(Contexts contexts) =>
        contexts.brisquell is { hasLoadedBoard: true } builder
        && builder.loadedBoard.UsesXp
        && !Configs.Brisquell.IsMaxLevel(builder.playerLevel.Value)
        && BeaconOrderService.GetBeaconOrderForCurrentBoard(builder)?.beaconOrder.Status
            is not (OrderStatus.Active or OrderStatus.Completed);

    /// <summary>The board of an event counts points instead.</summary>
    public static bool CanGainPoints(Contexts contexts) =>
        contexts.brisquell is { hasLoadedBoard: true } builder && builder.loadedBoard.IsEvent;
}
