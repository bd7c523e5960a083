namespace Tormel.Social.Teams;

/// <summary>Something about teams didn't work; the inner error says why.</summary>
public sealed class TeamOperationException(string message, Exception? inner = null)
    : KestruneSocialException(message, inner);
