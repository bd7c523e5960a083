namespace Tormel.Game.Features.Modes.Framework;

/// <summary>How a mode ended. Events carry these names.</summary>
public enum GameModeEndType
{
    Complete,
    Fail,
    Quit,

    /// <summary>Left because something else began.</summary>
    ForceQuit,
}
