using Tormel.Game.Blocks.Levels;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Worlds;

/// <summary>Later worlds wait for levels of the puzzle.</summary>
public static class WorldUnlocks
{
    /// <summary>The level that opens a world, counted from 1; 0 for one that waits for none.</summary>
    public static int LevelOf(Contexts contexts, int world) =>
        contexts.game.hasRemoteWorldUnlockLevels
        && world < contexts.game.remoteWorldUnlockLevels.Value.Length
            ? contexts.game.remoteWorldUnlockLevels.Value[world]
            : 0;

    /// <summary>The world that is played has nothing left to find, and another one comes after it.</summary>
    public static bool IsDone(Contexts contexts)
    {
        var worlds = Configs.BrisquellWorld;
        var index = contexts.brisquell.selectedWorld.Value;
        return !worlds.IsLastWorld(index)
            && worlds.Worlds[index].Sequence[^1].GetOrderStatus(contexts) == OrderStatus.Collected;
    }

    /// <summary>After the island that is played comes no other, in no world.</summary>
    public static bool IsLastIsland(Contexts contexts) =>
        Configs.BrisquellWorld.Worlds[^1].Sequence[^1].SaveKey
        == contexts.brisquell.loadedBoard.Value.SaveKey;

    public static bool IsNextOpen(Contexts contexts) =>
        IsReached(LevelOf(contexts, contexts.brisquell.selectedWorld.Value + 1));

    public static bool IsReached(int level) => Unlocks.Reached(level);
}
