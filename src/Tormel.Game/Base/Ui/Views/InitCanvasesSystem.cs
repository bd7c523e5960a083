/*
 * Makes the root canvases and, for all but the dock, an entity with a unique flag by which
 * CreateCanvasView finds the parent of a new view. Initialize must therefore run before any view
 * is opened. TearDown destroys the nodes through the list.
 */
namespace Tormel.Game.Base.Ui.Views;

/// <summary>Makes the canvases that all views go on.</summary>
public sealed class InitCanvasesSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    readonly List<CanvasView> canvases = [];

    public void Initialize()
    {
        Make(CanvasLayer.AppBackground, RootArea.Window).isAppUnsafeBackgroundCanvas = true;
        Make(CanvasLayer.Game, RootArea.Column).isGameCanvas = true;
        // No entity is made here, so this canvas is reached only through the list.
        canvases.Add(CanvasView.On(CanvasLayer.Dock, RootArea.Column));
        Make(CanvasLayer.App, RootArea.Column).isAppCanvas = true;
        Make(CanvasLayer.Foreground, RootArea.Window).isAppUnsafeForegroundCanvas = true;
    }

    public void TearDown()
    {
        foreach (var canvas in canvases)
            canvas.Node.Destroy();
    }

    GameEntity Make(CanvasLayer layer, RootArea area)
    {
        var canvas = CanvasView.On(layer, area);
        canvases.Add(canvas);
        var entity = contexts.game.CreateEntity();
        entity.AddView(canvas);
        return entity;
    }
}
