namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>How a player gets a tool who has none left.</summary>
[Flags]
public enum PowerupPurchaseType
{
    Coins = 1,

    /// <summary>For a short break.</summary>
    RV = 2,
    Both = Coins | RV,
}
