using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Worlds;

namespace Tormel.Game.Builder.Entry;

/// <summary>Whether it is worth a visit: the player has never been there, or the next world has opened.</summary>
public static class BuilderNews
{
    public static bool IsAny(Contexts contexts) =>
        !contexts.app.isBrisquellSeenByPlayer || IsNextWorldOpen(contexts);

    static bool IsNextWorldOpen(Contexts contexts)
    {
        if (!contexts.game.hasRemoteWorldUnlockLevels)
            return false;
        var worlds = Configs.BrisquellWorld;
        var index = Math.Clamp(WorldFeature.WorldIndex.Value, 0, worlds.Worlds.Count - 1);
        var world = worlds.Worlds[index];
        var board = RememberBoardSystem.BoardKey.Exists
            ? world.GetBoardIndexSafe(
                RememberBoardSystem.BoardKey.Value,
                BoardService.LastBoardIndex.Value
            )
            : 0;
        return world.IsLastBoard(board)
            && !worlds.IsLastWorld(index)
            && SafeJson.Read<OrderData>(world.Sequence[board].QuestOrderSaveKey, out var order)
            && order.Status == OrderStatus.Collected
            && WorldUnlocks.IsReached(WorldUnlocks.LevelOf(contexts, index + 1));
    }
}
