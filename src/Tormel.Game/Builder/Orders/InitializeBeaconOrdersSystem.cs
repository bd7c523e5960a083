namespace Tormel.Game.Builder.Orders;

/// <summary>Every board of every world has its order.</summary>
sealed class InitializeBeaconOrdersSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        foreach (var world in Configs.BrisquellWorld.Worlds)
        foreach (var board in world.Sequence)
        {
            var order = SafeJson.Read<OrderData>(board.QuestOrderSaveKey, out var saved)
                ? saved
                : new(OrderStatus.Inactive, []);
            contexts
                .brisquell.CreateEntity()
                .AddBeaconOrder(board.QuestOrderSaveKey, order.Status, [.. order.Completed]);
        }
    }
}
