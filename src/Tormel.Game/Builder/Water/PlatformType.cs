namespace Tormel.Game.Builder.Water;

public enum PlatformType
{
    Single,

    /// <summary>Another can be built beside it.</summary>
    Expandable,
}
