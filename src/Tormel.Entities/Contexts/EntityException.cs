namespace Tormel.Entities;

/// <summary>The entity world was used wrongly. The text says what happened and, on the next line, what to do.</summary>
public sealed class EntityException(string message, string hint) : Exception(message + "\n" + hint);
