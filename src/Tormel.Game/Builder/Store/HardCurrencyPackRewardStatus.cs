namespace Tormel.Game.Builder.Store;

/// <summary>One of the thirty days. Saved by number.</summary>
public enum HardCurrencyPackRewardStatus
{
    Locked = 0,
    Active = 1,
    Claimed = 2,

    /// <summary>Missed, and brought back.</summary>
    Restored = 3,

    /// <summary>Missed; it can be brought back.</summary>
    Lost = 4,
}
