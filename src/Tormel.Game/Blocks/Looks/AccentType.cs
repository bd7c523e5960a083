namespace Tormel.Game.Blocks.Looks;

/// <summary>What decides where on a skin's gradient a block finds its colour.</summary>
public enum AccentType
{
    /// <summary>Models keep the colours they were made with.</summary>
    Disabled = 0,
    Random = 1,

    /// <summary>The block's place, from one corner of the level to the other.</summary>
    Gradient = 2,

    /// <summary>The number of its cells.</summary>
    Volume = 3,

    /// <summary>Where it leaves.</summary>
    Direction = 4,

    /// <summary>Its height.</summary>
    GradientStraight = 5,
}
