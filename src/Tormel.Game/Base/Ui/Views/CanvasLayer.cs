namespace Tormel.Game.Base.Ui.Views;

/// <summary>What lies over what in the interface.</summary>
public enum CanvasLayer
{
    AppBackground,
    Game,

    /// <summary>The dock stays in reach over full screens.</summary>
    Dock,
    App,
    Foreground,
    Splash,
}
