using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Orders;

/// <summary>What a board's wonder asks for: things that must stand on the board at the same time.</summary>
public static class BeaconOrderService
{
    /// <summary>Null on the board of an event, which has no wonder that asks for anything.</summary>
    public static BrisquellEntity? GetBeaconOrderForCurrentBoard(BrisquellContext context) =>
        context.GetEntityWithBeaconOrder(context.loadedBoard.Value.QuestOrderSaveKey);

    public static void GetBeaconOrderProgress(
        Contexts contexts,
        BoardMapData mapData,
        string key,
        out int progress,
        out int total
    )
    {
        progress = contexts.brisquell.GetEntityWithBeaconOrder(key)?.beaconOrder.CompletedIds.Count
            ?? 0;
        total = mapData.Quest?.Order.Count ?? 0;
    }

    /// <summary>Those ids of the order for which there is something on the board; each thing counts once.</summary>
    public static List<string> GetBeaconOrderCompletedList(
        Contexts contexts,
        Group<BrisquellEntity> objects
    )
    {
        List<string> there = [];
        foreach (var entity in objects)
            there.Add(entity.objectId.Value);
        return [.. contexts.brisquell.loadedBoard.Value.Quest!.Order.Where(id => there.Remove(id))];
    }

    /// <summary>Counts anew.</summary>
    public static void AttemptCompleteBeaconOrder(
        Contexts contexts,
        Group<BrisquellEntity> objects,
        BrisquellEntity orderEntity
    )
    {
        var found = GetBeaconOrderCompletedList(contexts, objects);
        var order = orderEntity.beaconOrder;
        if (found.Count == order.CompletedIds.Count)
            return;
        var quest = contexts.brisquell.loadedBoard.Value.Quest!;
        var isComplete = found.Count == quest.Order.Count;
        orderEntity.ReplaceBeaconOrder(
            order.SaveKey,
            isComplete ? OrderStatus.Completed : OrderStatus.Active,
            found
        );
    }

    /// <summary>The things on the board that count for the wonder: one for each wish that has come true.</summary>
    public static void CollectWished(Contexts contexts, HashSet<BrisquellEntity> wished)
    {
        wished.Clear();
        if (
            GetBeaconOrderForCurrentBoard(contexts.brisquell)
            is not { beaconOrder.Status: OrderStatus.Active or OrderStatus.Completed } order
        )
            return;
        foreach (var id in order.beaconOrder.CompletedIds)
        foreach (var thing in contexts.brisquell.GetEntitiesWithObjectId(id))
            if (
                thing is { hasBoardPosition: true, isDestroyed: false, hasDupe: false }
                && wished.Add(thing)
            )
                break;
    }

    /// <summary>So many things of a kind may go, and the wonder still has all that it has ticked.</summary>
    public static bool CanSpare(BrisquellContext builder, string id, int count)
    {
        if (
            GetBeaconOrderForCurrentBoard(builder)
            is not { beaconOrder.Status: OrderStatus.Active } order
        )
            return true;
        var ticked = 0;
        foreach (var wish in order.beaconOrder.CompletedIds)
            if (wish == id)
                ticked++;
        if (ticked == 0)
            return true;
        foreach (var thing in builder.GetEntitiesWithObjectId(id))
            if (
                thing is
                {
                    hasBoardPosition: true,
                    hasDupe: false,
                    isUnsavedObject: false,
                    isDestroyed: false
                }
            )
                count--;
        return count + ticked <= 0;
    }

    public static BrisquellEntity? FindWonder(Contexts contexts) =>
        contexts.brisquell.loadedBoard.Value.Quest is { TargetId.Length: > 0 } quest
            ? contexts.brisquell.GetEntitiesWithObjectId(quest.TargetId).FirstOrDefault()
            : null;
}
