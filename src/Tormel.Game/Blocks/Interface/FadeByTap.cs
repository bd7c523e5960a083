namespace Tormel.Game.Blocks.Interface;

/// <summary>A tap beside all blocks fades a part of the interface out, and the next one in again.</summary>
sealed class FadeByTap : IAnyHideGameUiListener, IAnyHideGameUiRemovedListener
{
    const float Seconds = 0.5f;

    readonly Scope scope;
    readonly Element part;
    Timeline? fade;

    public FadeByTap(GameContext game, Scope scope, Element part)
    {
        (this.scope, this.part) = (scope, part);
        scope.Listen<IAnyHideGameUiListener>(this);
        scope.Listen<IAnyHideGameUiRemovedListener>(this);
        FadeTo(game.isHideGameUi ? 0 : 1);
    }

    public void OnAnyHideGameUi(GameEntity entity) => FadeTo(0);

    public void OnAnyHideGameUiRemoved(GameEntity entity) => FadeTo(1);

    void FadeTo(float alpha)
    {
        part.IsInteractive = alpha > 0;
        fade?.Stop();
        fade = Timeline.In(scope);
        fade.Then(Tweens.Alpha(part, alpha, Seconds));
    }
}
