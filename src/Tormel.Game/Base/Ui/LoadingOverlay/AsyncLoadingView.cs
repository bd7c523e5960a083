/*
 * Covers one wait, which is an entity in the app context, and destroys its own entity when that
 * wait is removed. Make builds the elements once, Link resets them and hands the wait to Appear,
 * which notes its index and sets up the timeline. The close button only clears the isAsyncLoading
 * flag; the view then goes through OnAnyAsyncLoadingRemoved, as it does when the wait ends by
 * itself.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.LoadingOverlay;

/// <summary>
/// A veil with a turning ring over everything, for as long as the game waits. Where the wait may be called off, a close
/// button appears after a while.
/// </summary>
[ViewAsset("AsyncLoading")]
public sealed class AsyncLoadingView : UiView, IAnyAsyncLoadingRemovedListener
{
    const float CloseButtonAfter = 7;

    readonly Spinner spinner = new();
    readonly UiButton close = Kit.IconButton("close");
    Veil veil = null!;

    /// <summary>Tells this wait apart from one that begins in the step in which it ends.</summary>
    int wait;

    protected override void Make()
    {
        veil = new Veil();
        Root.Put(veil, spinner, close.At(new(0.5f, 0.5f), y: -260));
        close.AddClickListener(_ => Contexts.app.isAsyncLoading = false);
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyAsyncLoadingRemovedListener>(this);
        // The view is shown as a pooled one, so the button may still be active from an earlier
        // wait.
        close.Active = false;
        // If the wait is already over when the view is linked, no removal will follow to close it,
        // so it goes at once.
        if (contexts.app.asyncLoadingEntity is { } reason)
            Appear(reason);
        else
            entity.isDestroyed = true;
        contexts.app.goBackActions.Value.Add(DoNothing);
    }

    public override void Unlink()
    {
        // DoNothing is in the list only after Link, and is taken out before the base unlinks the
        // view.
        if (IsLinked)
            Contexts.app.goBackActions.Value.Remove(DoNothing);
        base.Unlink();
    }

    public void OnAnyAsyncLoadingRemoved(AppEntity entity)
    {
        // If wait 4 ends and wait 5 begins in one step, a view linked to 5 ignores the removal of
        // 4.
        if (entity.creationIndex == wait)
            LinkedEntity.isDestroyed = true;
    }

    void Appear(AppEntity reason)
    {
        wait = reason.creationIndex;
        veil.Alpha = spinner.Alpha = 1;
        var timeline = Timeline.In(Scope);
        timeline.Unscaled = true;
        if (reason.isAsyncLoadingFadeIn)
        {
            veil.Alpha = spinner.Alpha = 0;
            timeline.Then(Tweens.Alpha(veil, 1, Configs.Theme.AsyncLoadingFadeInDuration));
            timeline.Then(Tweens.Alpha(spinner, 1, 0.5f));
        }
        if (!reason.isCancelable)
            return;
        // Alpha is set to 0 together with the activation, so that the fade on the next line starts
        // from an invisible button.
        timeline.At(CloseButtonAfter, () => (close.Active, close.Alpha) = (true, 0));
        timeline.At(CloseButtonAfter, Tweens.Alpha(close, 1, 1));
    }

    void DoNothing() { }

    sealed class Veil : Element
    {
        public Veil()
            : base("veil")
        {
            CatchesPointer = true;
            Fill();
        }

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(
                Shapes.Box(0, 0, Size.X, Size.Y),
                0,
                Configs.Theme.Veil.WithAlpha(0.55f)
            );
    }
}
