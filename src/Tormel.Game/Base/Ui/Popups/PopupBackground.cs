/*
 * Keeps one backdrop for one modal category and moves it directly below the view of the stack's
 * last popup. Each change of that stack leads to Show or Hide, and isShowing lets a fade start
 * only when the state really changes.
 */
namespace Tormel.Game.Base.Ui.Popups;

/// <summary>Blurs what lies behind the top popup of a stack.</summary>
public sealed class PopupBackground : IAnyModalStackListener
{
    readonly Backdrop backdrop = new() { Alpha = 0, Active = false };
    readonly ModalCategory category;
    readonly Scope scope;
    Timeline? fade;
    bool isShowing;

    public PopupBackground(ModalCategory category, Scope scope)
    {
        this.category = category;
        this.scope = scope;
        scope.Listen<IAnyModalStackListener>(this);
        scope.OnEnd(backdrop.Destroy);
    }

    public void OnAnyModalStack(AppEntity entity, ModalCategory category, List<GameEntity> value)
    {
        if (category != this.category)
            return;
        // An empty stack, or a top that has no view yet, hides the backdrop.
        if (value is [.., { hasView: true } top])
            Show(top);
        else
            Hide();
    }

    void Show(GameEntity top)
    {
        if (top.isHidePopupBackground || top.isGameUiIgnorePopupBackground)
        {
            Hide();
            return;
        }
        // Comes before the check, since another popup may be on top by now.
        PutBehind(top.view.Value.Node);
        if (isShowing)
            return;
        isShowing = true;
        Fade(1, Configs.Theme.PopupAnimationDuration / 1.5f);
    }

    void Hide()
    {
        if (!isShowing)
            return;
        isShowing = false;
        Fade(0, Configs.Theme.PopupAnimationDuration).OnComplete(() => backdrop.Active = false);
    }

    void PutBehind(Node popup)
    {
        backdrop.Wear(Configs.Theme);
        backdrop.SetParent(popup.Parent, keepWorld: false);
        // Goes last first, so that it no longer shifts the popup's index. With the backdrop at 0
        // and the popup at 1, taking index 1 directly would put it above the popup.
        backdrop.SetAsLastSibling();
        backdrop.SiblingIndex = popup.SiblingIndex;
        backdrop.Active = true;
    }

    Timeline Fade(float to, float seconds)
    {
        fade?.Stop();
        fade = Timeline.In(scope);
        fade.Unscaled = true;
        return fade.Then(Tweens.Alpha(backdrop, to, seconds));
    }
}
