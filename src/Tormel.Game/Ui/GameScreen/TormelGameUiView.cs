using Tormel.Game.Levels.Ending;
using Tormel.Game.Progression.Moves;
using Tormel.Game.Progression.Rank;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Ui.Blockers;
using Tormel.Game.Ui.FeatureButtons;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.GameScreen;

/// <summary>
/// What stands over the pile: coins, the level's number, the rank bar and the way to the settings. A tap beside all
/// blocks fades it out and in.
/// </summary>
[ViewAsset("TormelGameUi")]
public class TormelGameUiView
    : DefaultGameUiView,
        IAnyHideGameUiListener,
        IAnyHideGameUiRemovedListener
{
    const float FadeTime = 0.5f;

    Timeline? fade;

    protected override void Make()
    {
        Root.Put(
            CoinCounter.Create().At(new(0, 1), 32, -82).PivotAt(0, 0.5f),
            new CustomCurrentLevelView().At(new(0.5f, 1), 0, -84),
            new SettingsButton().At(Vector2.One, -80, -84),
            new NormalLevelUpBar().At(new(0.5f, 1), 0, -194),
            new MoveCounter().At(new(0.5f, 1), 0, -288),
            new RestartButton().At(Vector2.One, -80, -200),
            new Corners()
        );
    }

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
