namespace Tormel.Engine.Storage;

/// <summary>Why the saved game can't be used now, in sentences for the player.</summary>
public sealed class StoreException(string message, Exception? cause = null)
    : IOException(message, cause);
