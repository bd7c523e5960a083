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
        IAnyHideGameUiRemovedListener,
        IAnyStartLevelListener,
        IAnyCurrencyBalanceChangedListener,
        IAnyUserLevelBarListener,
        IAnyCurrentUserLevelBarProgressListener
{
    const float FadeTime = 0.5f;

    readonly RankBar rank = new();
    readonly Chip coins = new("coin", WalletSaves.Coins.Value);
    readonly UiLabel title = new("", UiLabelStyle.Sky);
    Timeline? fade;

    protected override void Make()
    {
        title.Shadow = new(Configs.Theme.SkyTextShadow, 7);
        title.SizeDelta = new(480, 90);
        Root.Put(
            coins.At(new(0, 1), 32, -82).PivotAt(0, 0.5f),
            title.At(new(0.5f, 1), 0, -84),
            new SettingsButton().At(Vector2.One, -80, -84),
            rank.At(new(0.5f, 1), 0, -194),
            new Corners()
        );
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyHideGameUiListener>(this);
        Scope.Listen<IAnyHideGameUiRemovedListener>(this);
        Scope.Listen<IAnyStartLevelListener>(this);
        Scope.Listen<IAnyCurrencyBalanceChangedListener>(this);
        Scope.Listen<IAnyUserLevelBarListener>(this);
        Scope.Listen<IAnyCurrentUserLevelBarProgressListener>(this);
        ShowLevel();
        if (contexts.game.hasUserLevelBar)
            rank.Rank = contexts.game.userLevelBar.Value;
        if (contexts.game.hasCurrentUserLevelBarProgress)
            rank.Bar.Value = contexts.game.currentUserLevelBarProgress.Value;
    }

    public void OnAnyHideGameUi(GameEntity entity) => FadeTo(0);

    public void OnAnyHideGameUiRemoved(GameEntity entity) => FadeTo(1);

    public void OnAnyStartLevel(GameEntity entity, int value) => ShowLevel();

    public void OnAnyCurrencyBalanceChanged(GameEntity entity, string currencyId, int amount) =>
        coins.Label.CountTo(WalletSaves.Coins.Value);

    public void OnAnyUserLevelBar(GameEntity entity, int value) => rank.Rank = value;

    public void OnAnyCurrentUserLevelBarProgress(GameEntity entity, float value) =>
        rank.Bar.FillTo(value);

    void ShowLevel()
    {
        if (Contexts.game.hasCompletedLevels)
            title.LocalizeTextKey = $"Level {Contexts.game.completedLevels.Value + 1}";
    }

    void FadeTo(float alpha)
    {
        if (!IsVisible)
            return;
        Root.IsInteractive = alpha > 0;
        fade?.Stop();
        fade = Timeline.In(Scope);
        fade.Then(Tweens.Alpha(Root, alpha, FadeTime));
    }
}
