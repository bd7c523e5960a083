using SkiaSharp;
using Tormel.Game.Base.Ui.Blockers;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Main.FeatureButtons;

namespace Tormel.Game.Main.Dock;

/// <summary>
/// The dock at the foot of the screen. It stays while one of its own screens is open and makes way for everything else.
/// </summary>
[ViewAsset("BottomMenuOverlayView")]
public sealed class MenuBottomBarView
    : GameUiView,
        IAnyHideGameUiListener,
        IAnyHideGameUiRemovedListener,
        IAnyModalClosedListener,
        IAnyModalStackListener,
        IAnyStartLevelListener,
        IAnyActiveModeListener,
        IAnyDefaultGameUiBlockersListener,
        IAnyLoadingScreenActiveListener
{
    const float FadeTime = 0.2f;

    /// <summary>The tile of the selected button stands out of the dock.</summary>
    const float ShieldMargin = 36;
    const string EndlessMode = "Endless";

    readonly Bar bar = new();

    /// <summary>Keeps presses from a dock that goes, and from the last block of a level until the next one starts.</summary>
    readonly Element shield = new("shield") { CatchesPointer = true };
    readonly List<MenuBottomButton> buttons = [];
    MenuBottomButton active = null!;
    Timeline? fade;
    bool isShown;

    public ButtonType Selected => active.Type;

    public bool IsBarVisible => bar.Active;

    protected override void Make()
    {
        Root.Put(bar);
        foreach (var type in Enum.GetValues<ButtonType>())
            buttons.Add(new MenuBottomButton(type, OnClick));
        bar.Row.Put([.. buttons]);
        shield.Fill(-ShieldMargin);
        bar.Put(shield);
        active = buttons[(int)ButtonType.Home];
        active.SelectAtOnce();
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        bar.Active = isShown = false;
        bar.Alpha = 0;
        base.Link(contexts, entity);
        // Over the screens that it opens.
        Node.SetParent(CanvasView.RootOf(CanvasLayer.Dock), keepWorld: false);
        Scope.Listen<IAnyHideGameUiListener>(this);
        Scope.Listen<IAnyHideGameUiRemovedListener>(this);
        Scope.Listen<IAnyModalClosedListener>(this);
        Scope.Listen<IAnyModalStackListener>(this);
        Scope.Listen<IAnyStartLevelListener>(this);
        Scope.Listen<IAnyActiveModeListener>(this);
        Scope.Listen<IAnyDefaultGameUiBlockersListener>(this);
        Scope.Listen<IAnyLoadingScreenActiveListener>(this);
        Scope.Listen<IAnyCurrencyBalanceChangedListener>(new DockNews());
        MainScreen.SkinsButton = buttons[(int)ButtonType.Skins];
        Scope.OnEnd(static () => MainScreen.SkinsButton = null);
        // Locks and badges depend on much of the game: asking now and then is simpler than hearing of all that.
        Scope.EveryStep(RefreshButtons);
        Scope.EveryStep(() => shield.Active = !isShown || IsLevelOver);
    }

    public override void UpdateVisible()
    {
        if (Contexts.game.defaultGameUiBlockers.Value.Count > 0)
            Hide();
        else if (IsVisible || HasOwnScreen || IsEndless && !ModalService.Instance.HasAnyModalUi)
            Show();
        else
            Hide();
    }

    public void OnClick(MenuBottomButton button)
    {
        if (IsLevelOver)
            return;
        Select(button);
        button.Open();
    }

    void Select(MenuBottomButton button)
    {
        if (button == active)
            return;
        active.Unselect();
        active = button;
        active.Select();
    }

    public void OnAnyHideGameUi(GameEntity entity)
    {
        if (
            !IsEndless
            && (LevelService.IsMainTrack || LevelService.CurrentLevelType != LevelService.Challenge)
        )
            Hide();
    }

    public void OnAnyHideGameUiRemoved(GameEntity entity) => UpdateVisible();

    public void OnAnyDefaultGameUiBlockers(GameEntity entity, HashSet<object> value) =>
        UpdateVisible();

    public void OnAnyLoadingScreenActive(GameEntity entity) => Hide();

    public void OnAnyStartLevel(GameEntity entity, int value)
    {
        if (active.Type != ButtonType.Home && LevelService.IsMainTrack)
            Select(
                buttons[
                    (int)(
                        HasScreen(ButtonType.Challenges) ? ButtonType.Challenges : ButtonType.Home
                    )
                ]
            );
    }

    /// <summary>Whatever led to the endless mode, the way back is Home.</summary>
    public void OnAnyActiveMode(GameModeEntity entity, string value)
    {
        if (IsEndless)
            Select(buttons[(int)ButtonType.Endless]);
    }

    public void OnAnyModalClosed(GameEntity entity)
    {
        buttons.ForEach(static button => button.Refresh());
        if (!isShown)
        {
            if (!ModalService.Instance.HasAnyModalUi && (IsEndless || LevelService.IsMainTrack))
                Show();
        }
        else if (IsEndless)
            Select(buttons[(int)ButtonType.Endless]);
        else if (LevelService.IsMainTrack)
            Select(buttons[(int)ButtonType.Home]);
    }

    /// <summary>A popup may cover one of its screens, or uncover it again.</summary>
    public void OnAnyModalStack(AppEntity entity, ModalCategory category, List<GameEntity> value) =>
        UpdateVisible();

    internal static bool IsEndless =>
        Contexts.sharedInstance.gameMode is { hasActiveMode: true, activeMode.Value: EndlessMode };

    /// <summary>The player looks at one of its screens, with nothing over it.</summary>
    bool HasOwnScreen =>
        Contexts.game.GetGroup(GameMatcher.TopModal) is { Count: > 0 } tops
        && tops.All(top => top.hasAsset && IsOwn(top.asset.Value));

    static bool IsLevelOver =>
        Contexts.sharedInstance.game
            is { isLevelCompleteRequested: true }
                or { isLevelComplete: true }
                or { isLevelFailed: true };

    bool IsOwn(string screen) =>
        buttons.Exists(button => DockButtons.Get(button.Type).Screen == screen);

    static bool HasScreen(ButtonType type) =>
        DockButtons.Get(type).Screen is { } screen && ModalService.Instance.HasModal(screen);

    void Show()
    {
        if (isShown || Contexts.game.defaultGameUiBlockers.Value.Count > 0)
            return;
        isShown = bar.Active = true;
        FadeTo(1);
    }

    void Hide()
    {
        if (!isShown)
            return;
        isShown = false;
        FadeTo(0).OnComplete(() => bar.Active = false);
    }

    Timeline FadeTo(float alpha)
    {
        fade?.Stop();
        fade = Timeline.In(Scope);
        fade.Unscaled = true;
        return fade.Then(Tweens.Alpha(bar, alpha, FadeTime).By(Ease.InSine));
    }

    void RefreshButtons()
    {
        if (bar.Active && Sign.IsTimeToLook)
            buttons.ForEach(static button => button.Refresh());
    }

    sealed class Bar : Element
    {
        const float Radius = 60;

        public Row Row { get; } = new() { Across = Align.Stretch };

        public Bar()
            : base("dock")
        {
            CatchesPointer = true;
            this.On(Spots.Dock);
            SizeDelta = new(1032, 176);
            Row.Fill();
            this.Put(Row);
        }

        protected override float Bleed => 120;

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            Shades.Panel(canvas, box, Radius, 0.8f);
            canvas.FillBox(box with { Bottom = box.Bottom + 12 }, Radius, Configs.Theme.Lip);
            canvas.FillBox(box, Radius, Configs.Theme.Surface);
        }
    }
}
