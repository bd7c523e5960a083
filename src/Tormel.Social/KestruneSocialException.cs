namespace Tormel.Social;

/// <summary>A social operation failed. The words are fixed; what went wrong stands in the inner error.</summary>
public class KestruneSocialException(string message, Exception? inner = null)
    : Exception(message, inner);
