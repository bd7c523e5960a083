namespace Tormel.Game.Builder.Orders;

/// <summary>What is remembered of a wonder's order.</summary>
public sealed record OrderData(OrderStatus Status, string[] Completed);
