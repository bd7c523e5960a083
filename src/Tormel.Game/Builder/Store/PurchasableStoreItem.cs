namespace Tormel.Game.Builder.Store;

/// <summary>Something on offer that hands itself over when it is taken.</summary>
public abstract class PurchasableStoreItem
{
    public required string Id { get; init; }

    /// <summary>In coins of the puzzle; 0 = for nothing.</summary>
    public required int Price { get; init; }

    /// <summary>It can be had now.</summary>
    public virtual bool IsOpen => true;

    public abstract void Grant(Contexts contexts);
}
