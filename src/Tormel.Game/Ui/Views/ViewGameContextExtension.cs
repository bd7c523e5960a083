/*
 * Makes the entities that AddViewSystem later turns into views. The methods for a canvas, screen
 * or popup look up the parent and end in CreateCanvasView, those for modals by way of
 * CreateModalCanvasView. The entity comes back before its view exists, so callers can still add
 * components but can't read the view yet. The canvas entities that InitCanvasesSystem flags must
 * exist first, for their absence isn't handled here.
 */
using Tormel.Game.Ui.Modals;

namespace Tormel.Game.Ui.Views;

/// <summary>Asks for views: each call makes an entity, and its view appears before the frame's events go out.</summary>
public static class ViewGameContextExtension
{
    public static GameEntity CreateCanvasView(
        this GameContext game,
        string asset,
        IView parent,
        bool isPooled = false
    )
    {
        // The view is made in a later system run, so parent and pooling are in place by then
        // although the asset is added first.
        var entity = game.CreateEntity();
        entity.AddAsset(asset);
        entity.AddParent(parent);
        entity.isPooled = isPooled;
        return entity;
    }

    public static GameEntity CreateModalCanvasView(
        this GameContext game,
        string asset,
        IView parent,
        ModalCategory category,
        bool isPooled = false
    )
    {
        // The modal marks come after the asset for the same reason: no view is made between these
        // lines. With isModal set, AddViewSystem destroys the entity if its asset is unknown,
        // instead of leaving a modal that never shows.
        var entity = game.CreateCanvasView(asset, parent, isPooled);
        entity.AddModalCategory(category);
        entity.isModal = true;
        return entity;
    }

    public static GameEntity CreateAppCanvasView(
        this GameContext game,
        string asset,
        bool isPooled = false
    ) => game.CreateCanvasView(asset, AppCanvas(game), isPooled);

    public static GameEntity CreateGameCanvasView(
        this GameContext game,
        string asset,
        bool isPooled = false
    ) => game.CreateCanvasView(asset, GameCanvas(game), isPooled);

    /// <summary>
    /// Takes the layer above the app's content, which spans the whole window rather than the
    /// column.
    /// </summary>
    public static GameEntity CreateUnsafeForegroundCanvasView(
        this GameContext game,
        string asset,
        bool isPooled = false
    ) => game.CreateCanvasView(asset, game.appUnsafeForegroundCanvasEntity!.view.Value, isPooled);

    public static GameEntity CreateAppScreen(
        this GameContext game,
        string asset,
        bool isPooled = false
    ) => game.CreateModalCanvasView(asset, AppCanvas(game), ModalCategory.Screen, isPooled);

    public static GameEntity CreateAppPopup(
        this GameContext game,
        string asset,
        bool isPooled = false
    ) => game.CreateModalCanvasView(asset, AppCanvas(game), ModalCategory.Popup, isPooled);

    public static GameEntity CreateGameScreen(
        this GameContext game,
        string asset,
        bool isPooled = false
    ) => game.CreateModalCanvasView(asset, GameCanvas(game), ModalCategory.Screen, isPooled);

    public static GameEntity CreateGamePopup(
        this GameContext game,
        string asset,
        bool isPooled = false
    ) => game.CreateModalCanvasView(asset, GameCanvas(game), ModalCategory.Popup, isPooled);

    /// <summary>A popup above all other popups.</summary>
    public static GameEntity CreateModalPopup(
        this GameContext game,
        string asset,
        bool isPooled = false
    ) => game.CreateModalCanvasView(asset, AppCanvas(game), ModalCategory.ModalPopup, isPooled);

    /// <summary>Lets the caller wait for the view's answer: <c>await game.CreateAppPopup("Sure?").Answer()</c>.</summary>
    public static Task<bool> Answer(this GameEntity view)
    {
        // Whoever sets the result doesn't run the waiting code inside that call; the continuation
        // is queued instead. The source is stored on the entity, so the answer is given through
        // that component.
        var answer = new TaskCompletionSource<bool>(
            TaskCreationOptions.RunContinuationsAsynchronously
        );
        view.AddAsyncCanvasView(answer);
        return answer.Task;
    }

    /// <summary>
    /// The flag's entity carries the layer as its view, which serves as the parent.
    /// </summary>
    static IView AppCanvas(GameContext game) => game.appCanvasEntity!.view.Value;

    static IView GameCanvas(GameContext game) => game.gameCanvasEntity!.view.Value;
}
