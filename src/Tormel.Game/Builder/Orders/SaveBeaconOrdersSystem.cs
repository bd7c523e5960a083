namespace Tormel.Game.Builder.Orders;

sealed class SaveBeaconOrdersSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.BeaconOrder.Added())
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity.hasBeaconOrder && contexts.brisquell.isSaveSystemEnabled;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var entity in entities)
        {
            var order = entity.beaconOrder;
            SafeJson.Write(order.SaveKey, new OrderData(order.Status, [.. order.CompletedIds]));
        }
    }
}
