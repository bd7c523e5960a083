namespace Tormel.Game.Base.Ui.Modals;

static class AbandonedModal
{
    /// <summary>Closes a screen or popup that can't be shown. Whoever waits for its answer hears that there is none.</summary>
    public static void Abandon(this GameEntity modal)
    {
        if (modal.hasAsyncCanvasView)
            modal.asyncCanvasView.Value.TrySetResult(false);
        modal.isDestroyed = true;
    }
}
