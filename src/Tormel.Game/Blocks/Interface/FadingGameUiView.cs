using Tormel.Game.Base.Ui.Blockers;

namespace Tormel.Game.Blocks.Interface;

/// <summary>What stands around the pile of the main track. A tap beside all blocks fades it out and in.</summary>
public abstract class FadingGameUiView
    : DefaultGameUiView,
        IAnyHideGameUiListener,
        IAnyHideGameUiRemovedListener
{
    const float FadeTime = 0.5f;

    Timeline? fade;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyHideGameUiListener>(this);
        Scope.Listen<IAnyHideGameUiRemovedListener>(this);
    }

    public void OnAnyHideGameUi(GameEntity entity) => FadeTo(0);

    public void OnAnyHideGameUiRemoved(GameEntity entity) => FadeTo(1);

    void FadeTo(float alpha)
    {
        Root.IsInteractive = alpha > 0;
        fade?.Stop();
        fade = Timeline.In(Scope);
        fade.Then(Tweens.Alpha(Root, alpha, FadeTime));
    }
}
