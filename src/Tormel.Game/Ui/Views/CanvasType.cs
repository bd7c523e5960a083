namespace Tormel.Game.Ui.Views;

public enum CanvasType
{
    App,
    Game,

    /// <summary>Over everything, notches included.</summary>
    AppUnsafe,
}
