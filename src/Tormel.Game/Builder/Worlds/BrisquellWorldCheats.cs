using Tormel.Game.Base.Developer;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Worlds;

/// <summary>Short ways to the end of a board and to other worlds, while the builder is open.</summary>
public sealed class BrisquellWorldCheats : ICorvaneDebugOption
{
    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    public void StartNextWorld()
    {
        if (Builder.hasSelectedWorld)
            StartWorld(Builder.selectedWorld.Value + 1);
    }

    /// <param name="world">Counted from 0. Worlds begin where the one before them ends, so the first can't be chosen.</param>
    public static void StartWorld(int world)
    {
        if (
            world < 0
            || world >= Configs.BrisquellWorld.Worlds.Count
            || Builder.isPrestigeUiUpdateBlocker
        )
            return;
        Builder.ReplaceSelectedWorld(Math.Max(0, world - 1));
        Builder.CreateEntity().isRequestPrestige = true;
    }

    /// <summary>The wonder has all that it asks for.</summary>
    public void CompleteCurrentBeaconOrder()
    {
        if (
            Builder.hasLoadedBoard
            && BeaconOrderService.GetBeaconOrderForCurrentBoard(Builder) is { } order
        )
            order.ReplaceBeaconOrder(
                order.beaconOrder.SaveKey,
                OrderStatus.Completed,
                order.beaconOrder.CompletedIds
            );
    }
}
