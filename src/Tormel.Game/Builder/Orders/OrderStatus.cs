namespace Tormel.Game.Builder.Orders;

/// <summary>Saved by number.</summary>
public enum OrderStatus
{
    Inactive = 0,
    Active = 1,
    Completed = 2,
    Collected = 3,
}
