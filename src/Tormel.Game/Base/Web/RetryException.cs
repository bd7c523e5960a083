namespace Tormel.Game.Base.Web;

/// <summary>Every try failed.</summary>
public sealed class RetryException(string message) : Exception(message);
