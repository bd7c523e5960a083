namespace Tormel.Game.Builder.Board;

public enum BoardType
{
    World,

    /// <summary>Open for a few days only.</summary>
    Event,
}
