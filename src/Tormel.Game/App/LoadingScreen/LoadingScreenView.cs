using Tormel.Game.Ui.Views;

namespace Tormel.Game.App.LoadingScreen;

/// <summary>Closes over the whole window and opens again.</summary>
[ViewAsset("LoadingScreenUi")]
public sealed class LoadingScreenView
    : UiView,
        IAnyLoadingScreenActiveListener,
        IAnyLoadingScreenActiveRemovedListener
{
    // Short: whoever goes to and fro waits for it each time.
    const float CloseTime = 0.35f;
    public const float OpenTime = 0.5f;

    LoadingCover? cover;
    Timeline? motion;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyLoadingScreenActiveListener>(this);
        Scope.Listen<IAnyLoadingScreenActiveRemovedListener>(this);
    }

    public void OnAnyLoadingScreenActive(GameEntity entity)
    {
        Node.SetAsLastSibling();
        if (cover == null)
            Root.Put(cover = LoadingScreenService.Cover());
        cover.Active = true;
        Move(1, CloseTime, Ease.OutQuad).OnComplete(CallBack);
    }

    public void OnAnyLoadingScreenActiveRemoved(GameEntity entity) =>
        Move(0, OpenTime, Ease.InOutSine).OnComplete(() => cover?.Active = false);

    Timeline Move(float to, float seconds, EaseFunction ease)
    {
        motion?.Stop();
        motion = Timeline.In(Scope);
        motion.Unscaled = true;
        return motion.Then(
            Tweens.Float(() => cover?.Closed ?? 0, to, seconds, now => cover?.Closed = now).By(ease)
        );
    }

    void CallBack()
    {
        if (!Contexts.game.hasLoadingScreenShowingCallback)
            return;
        var action = Contexts.game.loadingScreenShowingCallback.Value;
        Contexts.game.RemoveLoadingScreenShowingCallback();
        action();
    }
}
