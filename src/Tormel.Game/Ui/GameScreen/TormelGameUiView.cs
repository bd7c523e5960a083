using Tormel.Game.Levels.Ending;
using Tormel.Game.Progression.Lives;
using Tormel.Game.Progression.Moves;
using Tormel.Game.Progression.Rank;
using Tormel.Game.Ui.Blockers;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.GameScreen;

/// <summary>
/// What the player has, and the tools for this level. A tap beside all blocks fades it out and in.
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
            CoinCounter.Create().On(Spots.Coins),
            new CustomCurrentLevelView().On(Spots.Title),
            new NormalLevelUpBar().On(Spots.RankBar),
            new MoveCounter().On(Spots.Limit),
            // The keyboard goes through the buttons in this order.
            MenuButton().On(Spots.Settings),
            new RestartButton().On(Spots.Restart),
            new PowerUps()
        );
        if (Configs.LivesOnMainTrack.Enabled)
            Root.Put(new LivesRow(LivesOnMainTrackService.LifeCategoryId).On(Spots.Lives));
    }

    /// <summary>Without the dock the main menu is the way to everything, the settings included.</summary>
    static UiButton MenuButton() =>
        Configs.Tormel.BottomMenuBarActive ? new SettingsButton() : new PauseButton();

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
