namespace Tormel.Game.Builder.Store;

/// <summary>Saved by number.</summary>
public enum HardCurrencyPackOfferStatus
{
    Locked = 0,
    Unlocked = 1,

    /// <summary>Taken; a reward waits on each of thirty days.</summary>
    Active = 2,
    Completed = 3,
}
