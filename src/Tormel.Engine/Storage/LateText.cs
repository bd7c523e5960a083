namespace Tormel.Engine.Storage;

/// <summary>A saved text that nobody has needed yet.</summary>
sealed class LateText(Func<string> text) : Lazy<string>(text);
