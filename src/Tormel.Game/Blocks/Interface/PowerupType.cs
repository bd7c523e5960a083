namespace Tormel.Game.Blocks.Interface;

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
