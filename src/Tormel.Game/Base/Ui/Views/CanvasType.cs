namespace Tormel.Game.Base.Ui.Views;

public enum CanvasType
{
    App,
    Game,

    /// <summary>Over everything, notches included.</summary>
    AppUnsafe,
}
