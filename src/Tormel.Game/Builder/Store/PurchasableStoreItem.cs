namespace Tormel.Game.Builder.Store;

/// <summary>Something on offer that hands itself over when it is taken.</summary>
public abstract class PurchasableStoreItem
{
    public required string Id { get; init; }

    public abstract void Grant(Contexts contexts);
}
