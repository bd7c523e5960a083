/*
 * Builds the two canvases at start and gives the layers that others need an entity each, with the
 * layer as its view and a flag to find it by. ViewGameContextExtension reads these flagged
 * entities for parents, so Initialize has to run before its canvas methods are called.
 */
namespace Tormel.Game.Ui.Views;

/// <summary>Sets up the canvases that all screens and popups are put on: the game's below the app's.</summary>
sealed class InitCanvasesSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    /// <summary>
    /// A canvas takes three orders, here 0 to 2 and for the app 10 to 12, so the two must stay at
    /// least 3 apart.
    /// </summary>
    const int GameOrder = 0;
    const int AppOrder = 10;

    SafeCanvasView? app;
    SafeCanvasView? game;

    public void Initialize()
    {
        app = new SafeCanvasView("Safe App Canvas", AppOrder);
        game = new SafeCanvasView("Safe Game Canvas", GameOrder);
        Entity(app.Content).isAppCanvas = true;
        Entity(app.UnsafeBackground).isAppUnsafeBackgroundCanvas = true;
        Entity(app.UnsafeForeground).isAppUnsafeForegroundCanvas = true;
        Entity(game.Content).isGameCanvas = true;
    }

    GameEntity Entity(CanvasLayerView layer)
    {
        var entity = contexts.game.CreateEntity();
        entity.AddView(layer);
        return entity;
    }

    public void TearDown()
    {
        app?.Destroy();
        game?.Destroy();
    }
}
