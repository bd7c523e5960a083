namespace Tormel.Game.Base.Developer;

/// <summary>
/// A group of developer tools: the debug panel shows its methods without parameters as buttons and its properties as
/// values.
/// </summary>
public interface ICorvaneDebugOption;
