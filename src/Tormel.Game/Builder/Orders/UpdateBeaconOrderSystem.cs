namespace Tormel.Game.Builder.Orders;

/// <summary>Something new on the board may be what the wonder asks for.</summary>
sealed class UpdateBeaconOrderSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher
            .AllOf(BrisquellMatcher.ObjectId, BrisquellMatcher.BoardPosition)
            .NoneOf(BrisquellMatcher.Destroyed)
            .AddedOrRemoved()
    )
{
    readonly Group<BrisquellEntity> objects = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.ObjectId, BrisquellMatcher.BoardPosition)
            .NoneOf(BrisquellMatcher.Destroyed, BrisquellMatcher.Dupe)
    );

    protected override void Trigger()
    {
        if (
            contexts.brisquell.hasLoadedBoard
            && BeaconOrderService.GetBeaconOrderForCurrentBoard(contexts.brisquell)
                is { beaconOrder.Status: OrderStatus.Active } order
        )
            BeaconOrderService.AttemptCompleteBeaconOrder(contexts, objects, order);
    }
}
