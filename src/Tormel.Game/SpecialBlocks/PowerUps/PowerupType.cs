namespace Tormel.Game.SpecialBlocks.PowerUps;

/// <summary>Saved keys hold these names.</summary>
public enum PowerupType
{
    /// <summary>The bomb that is thrown.</summary>
    Bomb,
    Drill,
    Shuffle,
    Highlight,

    /// <summary>The bomb that is placed on a block.</summary>
    BombV2,
    Missile,
    DrillV2,
}

/// <summary>How a new one is had when none is left.</summary>
[Flags]
public enum PowerupPurchaseType
{
    Coins = 1,

    /// <summary>For a short break.</summary>
    RV = 2,

    /// <summary>A break where the coins don't suffice.</summary>
    Both = Coins | RV,
}
