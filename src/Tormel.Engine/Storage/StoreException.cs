namespace Tormel.Engine.Storage;

/// <summary>Why the saved game can't be used now, in sentences for the player.</summary>
public sealed class StoreException(StoreObstacle obstacle, string message, Exception? cause = null)
    : IOException(message, cause)
{
    public StoreObstacle Obstacle => obstacle;
}

public enum StoreObstacle
{
    /// <summary>The system doesn't let the game read it.</summary>
    Unreadable,

    /// <summary>The game is already running with it.</summary>
    InUse,

    /// <summary>A later version of the game has saved it, and this one would lose what is new in it.</summary>
    FromLaterVersion,
}
