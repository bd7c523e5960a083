namespace Tormel.Game.Base.LoadingScreen;

/// <summary>Closes over the whole window and opens again.</summary>
[ViewAsset("LoadingScreenUi")]
public sealed class LoadingScreenView : UiView
{
    // Short: whoever goes to and fro waits for it each time.
    const float CloseTime = 0.35f;
    public const float OpenTime = 0.5f;

    LoadingCover? cover;
    Timeline? motion;
    bool isShown;

    /// <summary>Looks for itself: somebody may want to leave in the very step in which it was about to open.</summary>
    protected override void OnUpdate()
    {
        if (!IsLinked)
            return;
        var isWanted = Contexts.game.isLoadingScreenActive;
        if (isWanted != isShown)
        {
            isShown = isWanted;
            if (isShown)
                Close();
            else
                Move(0, OpenTime, Ease.InOutSine).OnComplete(() => cover?.Active = false);
        }
        if (isShown && motion is not { IsRunning: true })
            CallBack();
    }

    void Close()
    {
        Node.SetAsLastSibling();
        if (cover == null)
            Root.Put(cover = LoadingScreenService.Cover());
        cover.Active = true;
        Move(1, CloseTime, Ease.OutQuad);
    }

    Timeline Move(float to, float seconds, EaseFunction ease)
    {
        motion?.Stop();
        motion = Timeline.In(Scope);
        motion.Unscaled = true;
        return motion.Then(Tweens.Float(() => cover?.Closed ?? 0, to, seconds, Show).By(ease));
    }

    /// <summary>Whoever sees a button again may press it, though the cover is still on its way.</summary>
    void Show(float closed)
    {
        if (cover == null)
            return;
        cover.Closed = closed;
        cover.CatchesPointer = isShown || closed > cover.Gone;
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
