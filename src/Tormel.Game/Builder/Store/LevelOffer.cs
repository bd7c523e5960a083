namespace Tormel.Game.Builder.Store;

/// <summary>
/// An offer for coins of the puzzle. From its level on it waits in the store until it is taken, and it opens by itself once.
/// </summary>
/// <param name="level">The first level of the builder that has it.</param>
/// <param name="seen">It has opened once.</param>
public abstract class LevelOffer(StoreOfferData offer, int level, Saved<bool> seen)
    : PurchasableStoreItem(offer)
{
    public Saved<bool> Seen => seen;

    public abstract string Picture { get; }
    public abstract string Title { get; }
    public abstract string Text { get; }

    /// <summary>Levels begin anew with each world, and what was there stays: nobody sails before they have come to all offers.</summary>
    public virtual bool IsInStore =>
        IsReached || Contexts.sharedInstance.brisquell.selectedWorld.Value > 0;

    /// <summary>The player hasn't been asked yet, and could take it.</summary>
    public bool CanOpen => !seen.Value && IsReached && IsOpen && IsAffordable;

    bool IsReached => Contexts.sharedInstance.brisquell.playerLevel.Value >= level;

    /// <summary>Opens its popup.</summary>
    public abstract void Show(BrisquellContext builder);
}
